import { formatUgx, Stack, ThemedText } from '@marevo/ui';
import type { ReorderItem } from '../../records/orders/orderExtras';
import { withVariant } from '../../texts/withVariant';
import { Muted } from '../Muted';

/** An item of an earlier order, and what it costs today. */
export const ReorderRow = ({ item }: { item: ReorderItem }) => (
  <Stack gap={0}>
    <ThemedText variant="subheading">
      {`${item.previous.quantity} x ${withVariant(item.previous.name, item.previous.variant)}`}
    </ThemedText>
    <Muted text={item.can_add ? offerText(item) : item.message || 'Not available now.'} />
  </Stack>
);

function offerText({ previous, current, price_changed }: ReorderItem): string {
  const price = current.unit_price ? formatUgx(current.unit_price) : '';
  const before = price_changed ? ` (was ${formatUgx(previous.unit_price)})` : '';
  return `${current.merchant || previous.merchant}: ${price}${before}`;
}
