import { type OrderedGoods, orderedThings } from '@marevo/ui';
import { path, readForRow } from '@marevo/ui/client';
import { keepPreviousData, queryOptions } from '@tanstack/react-query';
import { isDue } from '../orders/isDue';
import { queryCache } from '../session/queryCache';
import { request } from '../session/request';
import type { AssistedOrderSummary } from './recentOrdersQuery';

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
        read: async () => {
          const bought = await request<OrderedGoods>(path`/consumer/orders/${order.order_id}`, { assistanceId });
          return orderedThings(bought, ({ product_name }) => product_name ?? 'Item');
        },
      }),
    enabled: assistanceId !== undefined,
    staleTime: isDue(order) ? FRESH_MS : Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    placeholderData: keepPreviousData,
  });

/** For whoever comes to a customer's orders: the goods under way are read again, each once. */
export const readGoodsAnew = () => void queryCache.invalidateQueries({ queryKey: UNDER_WAY }, { cancelRefetch: false });
