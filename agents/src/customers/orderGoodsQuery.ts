import { path, readForRow } from '@marevo/ui/client';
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
    queryFn: (context) =>
      readForRow(context, {
        // The next customer's orders don't wait for an answer that is long in coming.
        queue: `goods of recent orders ${assistanceId}`,
        read: async () => goodsLine(await request<OrderGoods>(path`/consumer/orders/${order_id}`, { assistanceId })),
      }),
    enabled: assistanceId !== undefined,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    placeholderData: keepPreviousData,
  });
