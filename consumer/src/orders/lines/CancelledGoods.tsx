import { Stack, ThemedText } from '@marevo/ui';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { boughtItemText } from '../boughtItem';
import { healthOrderKind } from '../healthGoods';
import { Muted } from '../Muted';

interface CancelledGoodsProps {
  record: OrderRecord;
  lineId: string;
  /** Where the help button for a single thing is: follows its name in the text. */
  where?: string;
}

/** What a shop sends is cancelled whole, so all of it is named. */
export function CancelledGoods({ record, lineId, where = '' }: CancelledGoodsProps) {
  const goods = record.purchased_items?.filter(({ order_line_id }) => order_line_id === lineId) ?? [];
  const [first, ...others] = goods;
  if (!first) return null;
  if (others.length === 0) return <ThemedText>{`This cancels ${boughtItemText(first)}.`}</ThemedText>;
  return (
    <Stack gap={1}>
      <ThemedText>{`This cancels all of it: ${goods.map(boughtItemText).join(', ')}.`}</ThemedText>
      <Muted text={`For only one of them, use "${helpButton(record)}"${where}.`} />
    </Stack>
  );
}

/** What the way to Marevo Support is called on the page of an order. */
function helpButton({ is_restaurant_order, purchased_items }: OrderRecord): string {
  if (is_restaurant_order) return 'Talk to Marevo or cancel order';
  return healthOrderKind(purchased_items ?? []) === 'none' ? 'Get help with this order' : 'I need help';
}
