import { Card, Stack, ThemedText } from '@marevo/ui';
import type { OrderWarranty } from '../../api/calls/orderTrust';
import { Muted } from '../Muted';

/** Which of the bought things are covered, and for what. */
export function WarrantyCard({ warranty: { items, note } }: { warranty: OrderWarranty }) {
  if (!items?.length) return null;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Warranty
        </ThemedText>
        {items.map(({ order_line_item_id, product_name, merchant_name, answer, warranty }) => (
          <Stack key={order_line_item_id} gap={1}>
            <ThemedText>{`${product_name || 'Item'} · ${merchant_name}`}</ThemedText>
            <Muted text={answer} />
            {warranty?.exclusions && <Muted text={`Not covered: ${warranty.exclusions}`} />}
          </Stack>
        ))}
        <Muted text={note} />
      </Stack>
    </Card>
  );
}
