import { Card, Stack, ThemedText } from '@marevo/ui';
import type { RatingPart } from '../../api/calls/serviceReviews';
import { Muted } from '../Muted';
import { ServiceRating } from './ServiceRating';
import type { TrustWrites } from './useOrderTrust';

interface RatingsCardProps {
  orderId: string;
  parts: readonly RatingPart[];
  writes: TrustWrites;
}

export function RatingsCard({ orderId, parts, writes }: RatingsCardProps) {
  if (parts.length === 0) return null;
  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Rate this order
        </ThemedText>
        <Muted text="Store, Delivery Partner and PUDO ratings are separate from each other and from product reviews." />
        {parts.map((part) => (
          <Stack key={part.order_line_id} gap={4}>
            <ServiceRating type="MERCHANT" orderId={orderId} part={part} writes={writes} />
            <ServiceRating type="DELIVERY" orderId={orderId} part={part} writes={writes} />
          </Stack>
        ))}
      </Stack>
    </Card>
  );
}
