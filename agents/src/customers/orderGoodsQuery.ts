import { path } from '@marevo/ui/client';
import { inTurn } from '@marevo/ui/writes';
import { keepPreviousData, queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import type { AssistedOrderSummary } from './recentOrdersQuery';

interface OrderGoods {
  purchased_items: {
    product_name?: string | null;
    quantity: number;
    /** Only there for a medicine or health product. */
    health_purchase?: object | null;
  }[];
}

/** People beside the phone read the page, too: it names no medicine. */
const goodsLine = ({ purchased_items: items }: OrderGoods): string =>
  items.some(({ health_purchase }) => health_purchase)
    ? 'Includes health products'
    : items.map(({ quantity, product_name }) => `${quantity} × ${product_name ?? 'Item'}`).join(', ');

/** What was bought with an order, read in the customer's context `assistanceId`. Without one, nothing is read. */
export const orderGoodsQuery = ({ order_id, state }: AssistedOrderSummary, assistanceId?: string) =>
  queryOptions({
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: each shop ends a context, and the goods stay.
    queryKey: ['agent-order-goods', order_id, state],
    queryFn: ({ client, queryKey }) =>
      // Android sends five calls at once, and a shop that opens must not wait behind a page full of orders.
      inTurn(`goods of recent orders ${assistanceId}`, async () => {
        const isWanted = client.getQueryCache().find({ queryKey })?.isActive();
        if (!isWanted)
          throw new Error('Before its turn came, the page was left or covered, or the phone went offline.');
        return goodsLine(await request<OrderGoods>(path`/consumer/orders/${order_id}`, { assistanceId }));
      }),
    enabled: assistanceId !== undefined,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    placeholderData: keepPreviousData,
  });
