import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { getSellerEarnings } from '../../api/calls/sellerSales';
import { KEEP_MS } from '../hub/useHubPages';

/** What was sold and what it brings, for the sales and for the money. */
export const earningsQuery = queryOptions({
  queryKey: ['c2c-earnings'],
  queryFn: getSellerEarnings,
  retry: false,
  gcTime: KEEP_MS,
});

/** Notes that the seller has handed the thing over. All else in the kept answer is as old as before. */
export const noteHandedOver = (queries: QueryClient, lineId: string) =>
  queries.setQueryData(
    earningsQuery.queryKey,
    (held) =>
      held && {
        ...held,
        sales: held.sales?.map((one) => (one.order_line_id === lineId ? { ...one, dropoff_status: 'RECEIVED' } : one)),
      },
    { updatedAt: queries.getQueryState(earningsQuery.queryKey)?.dataUpdatedAt },
  );
