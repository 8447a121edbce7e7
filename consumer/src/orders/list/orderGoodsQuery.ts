import { orderedThings } from '@marevo/ui';
import { readForRow } from '@marevo/ui/client';
import { keepPreviousData, queryOptions } from '@tanstack/react-query';
import { getOrderNow } from '../../api/calls/orders';
import { captureSessionGuard, requireSession } from '../../api/clientSession';
import { boughtItemText } from '../boughtItem';
import type { ListedOrder } from './listedOrders';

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
          return order ? orderedThings(order, boughtItemText) : [];
        },
      });
    },
    staleTime: phase === 'past' ? Number.POSITIVE_INFINITY : FRESH_MS,
    gcTime: Number.POSITIVE_INFINITY,
    retry: false,
    placeholderData: keepPreviousData,
    meta: { mayFail: true },
  });
