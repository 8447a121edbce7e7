import type { OrderedThing } from '@marevo/ui';
import { path, readForRow } from '@marevo/ui/client';
import { keepPreviousData, queryOptions } from '@tanstack/react-query';
import { isDue } from '../orders/isDue';
import { queryCache } from '../session/queryCache';
import { request } from '../session/request';
import { type AssistedOrderSummary, WITHOUT_GOODS } from './recentOrdersQuery';

interface OrderGoods {
  /** A part for each shop. */
  lines: { order_line_id: string; line_state: string }[];
  purchased_items: {
    order_line_id: string;
    product_name?: string | null;
    /** Only there for a medicine or health product. */
    health_purchase?: object | null;
  }[];
}

/** People beside the phone read the page, too: it names no medicine. */
function thingsOf({ lines, purchased_items: items }: OrderGoods): OrderedThing[] {
  if (items.some(({ health_purchase }) => health_purchase))
    return [{ name: 'Includes health products', isCancelled: false }];
  const isClosed = (state: string) => state === 'ITEM_UNAVAILABLE' || WITHOUT_GOODS.has(state);
  const closed = lines.filter(({ line_state }) => isClosed(line_state)).map(({ order_line_id }) => order_line_id);
  return items.map(({ product_name, order_line_id }) => ({
    name: product_name ?? 'Item',
    isCancelled: closed.includes(order_line_id),
  }));
}

const UNDER_WAY = ['agent-order-goods', 'under way'];
const FINISHED = ['agent-order-goods', 'finished'];

/** A shop may cancel some of the goods, and the order goes on. */
const FRESH_MS = 5 * 60_000;

/** What was bought with an order, read in the customer's context `assistanceId`. Without one, nothing is read. */
export const orderGoodsQuery = (order: AssistedOrderSummary, assistanceId?: string) =>
  queryOptions({
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: each shop ends a context, and the goods stay.
    queryKey: [...(isDue(order) ? UNDER_WAY : FINISHED), order.order_id, order.state],
    queryFn: (context) =>
      readForRow(context, {
        // The next customer's orders don't wait for an answer that is long in coming.
        queue: `goods of recent orders ${assistanceId}`,
        read: async () =>
          thingsOf(await request<OrderGoods>(path`/consumer/orders/${order.order_id}`, { assistanceId })),
      }),
    enabled: assistanceId !== undefined,
    staleTime: isDue(order) ? FRESH_MS : Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    placeholderData: keepPreviousData,
  });

/** For whoever comes to a customer's orders: the goods under way are read again, each once. */
export const readGoodsAnew = () => void queryCache.invalidateQueries({ queryKey: UNDER_WAY }, { cancelRefetch: false });
