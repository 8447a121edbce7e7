import { Button, Stack, ThemedText } from '@marevo/ui';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { boughtItemText } from '../boughtItem';
import { healthOrderKind } from '../healthGoods';
import { Muted } from '../Muted';
import { useSupportForm } from '../support/useSupportForm';

interface CancelledGoodsProps {
  record: OrderRecord;
  lineId: string;
  /** Where the help for only some of it is, unless on this page: follows the name of its button in the text. */
  where?: string;
}

/** What a shop sends is cancelled whole, so all of it is named. */
export function CancelledGoods({ record, lineId, where = '' }: CancelledGoodsProps) {
  const goods = record.purchased_items?.filter(({ order_line_id }) => order_line_id === lineId) ?? [];
  const [first, ...others] = goods;
  if (!first) return null;
  if (others.length === 0 && first.quantity === 1) {
    return <ThemedText>{`This cancels ${boughtItemText(first)}.`}</ThemedText>;
  }
  const button = helpButton(record);
  const forSome = `For only some of it, use "${button}"${where}.`;
  return (
    <Stack gap={2}>
      <ThemedText>{`This cancels all of it: ${goods.map(boughtItemText).join(', ')}.`}</ThemedText>
      {where ? <Muted text={forSome} /> : <OpensHelp text={forSome} button={button} orderId={record.order.order_id} />}
    </Stack>
  );
}

interface OpensHelpProps {
  text: string;
  /** The label of the button that opens the help itself. */
  button: string;
  orderId: string;
}

/** Leads to the help, which stands far up the page. */
function OpensHelp({ text, button, orderId }: OpensHelpProps) {
  const { isOpen, form } = useSupportForm({ button, orderId });
  if (isOpen) return <Muted text={text} />;
  return (
    <Button block variant="secondary" size="sm" onPress={form.open}>
      {text}
    </Button>
  );
}

/** What the way to Marevo Support is called on the page of an order. */
function helpButton({ is_restaurant_order, purchased_items }: OrderRecord): string {
  if (is_restaurant_order) return 'Talk to Marevo or cancel order';
  return healthOrderKind(purchased_items ?? []) === 'none' ? 'Get help with this order' : 'I need help';
}
