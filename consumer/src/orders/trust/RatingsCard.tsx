import { Card, Stack, ThemedText } from '@marevo/ui';
import { Muted } from '../Muted';
import { ServiceRating } from './ServiceRating';
import { useRatings } from './useOrderTrust';

export function RatingsCard({ orderId }: { orderId: string }) {
  const { parts, writes } = useRatings(orderId);
  if (parts.length === 0) return null;
  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Rate this order
        </ThemedText>
        <Muted text="Store, Delivery Partner and PUDO ratings are separate from each other and from product reviews." />
        {parts.map((part) => {
          const props = { orderId, part, isOneOfSeveral: parts.length > 1, writes };
          return (
            <Stack key={part.order_line_id} gap={4}>
              <ServiceRating type="MERCHANT" {...props} />
              <ServiceRating type="DELIVERY" {...props} />
            </Stack>
          );
        })}
      </Stack>
    </Card>
  );
}
