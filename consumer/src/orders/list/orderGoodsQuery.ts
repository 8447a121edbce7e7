import type { OrderedThing } from '@marevo/ui';
import { readForRow } from '@marevo/ui/client';
import { keepPreviousData, queryOptions } from '@tanstack/react-query';
import { getOrderNow } from '../../api/calls/orders';
import { captureSessionGuard, requireSession } from '../../api/clientSession';
import { CLOSED_LINE_STATES, type OrderRecord } from '../../records/orders/orderRecord';
import { boughtItemText } from '../boughtItem';
import { healthOrderKind } from '../healthGoods';
import type { ListedOrder } from './listedOrders';

/** People beside the phone read the list, too: it names no medicine. */
function thingsOf({ lines, purchased_items }: OrderRecord): OrderedThing[] {
  const items = purchased_items ?? [];
  if (healthOrderKind(items) !== 'none') return [{ name: 'Includes health products', isCancelled: false }];
  const closed = lines.filter(({ line_state }) => CLOSED_LINE_STATES.has(line_state));
  return items.map((item) => ({
    name: boughtItemText(item),
    isCancelled: closed.some(({ order_line_id }) => order_line_id === item.order_line_id),
  }));
}

/** A shop may cancel some of the goods, and the order goes on. */
const FRESH_MS = 5 * 60_000;

/**
 * What was bought, for the row of an order. Only that line is kept, under a key of its own: the order's page would begin
 * with an old record, and offer "Pay" for a paid order.
 */
export const orderGoodsQuery = ({ order_id: orderId, shown, phase }: ListedOrder) =>
  queryOptions({
    queryKey: ['order-goods', orderId, shown],
    queryFn: (context) => {
      const isSameSession = captureSessionGuard();
      return readForRow(context, {
        queue: 'goods of listed orders',
        read: async () => {
          requireSession(isSameSession);
          const order = await getOrderNow(orderId);
          return order ? thingsOf(order) : [];
        },
      });
    },
    staleTime: phase === 'past' ? Number.POSITIVE_INFINITY : FRESH_MS,
    gcTime: Number.POSITIVE_INFINITY,
    retry: false,
    placeholderData: keepPreviousData,
    meta: { mayFail: true },
  });
