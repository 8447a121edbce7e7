import { readForRow } from '@marevo/ui/client';
import { queryOptions } from '@tanstack/react-query';
import { getOrderNow } from '../../api/calls/orders';
import { captureSessionGuard, requireSession } from '../../api/clientSession';
import type { PurchasedItem } from '../../records/orders/orderRecord';
import { goodsSummary } from '../boughtItem';
import { healthOrderKind } from '../healthGoods';

/** People beside the phone read the list, too: it names no medicine. */
const goodsLine = (items: readonly PurchasedItem[]): string =>
  healthOrderKind(items) === 'none' ? goodsSummary(items) : 'Includes health products';

/**
 * What was bought, for the row of an order. Only that line is kept, under a key of its own: the order's page would begin
 * with an old record, and offer "Pay" for a paid order.
 */
export const orderGoodsQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['order-goods', orderId],
    queryFn: (context) => {
      const isSameSession = captureSessionGuard();
      return readForRow(context, {
        queue: 'goods of listed orders',
        read: async () => {
          requireSession(isSameSession);
          return goodsLine((await getOrderNow(orderId))?.purchased_items ?? []);
        },
      });
    },
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    retry: false,
    meta: { mayFail: true },
  });
