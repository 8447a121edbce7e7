import { keyValueStore } from '@marevo/device';
import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { sessionRevision } from '../../api/clientSession';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { hasEndedEarly } from './buyerTracking';

/** Where the phone keeps the ids of orders whose ending it has shown, the latest first. */
const SHOWN = 'marevo_wholesale_endings_shown';

/** How many of these ids the phone keeps. The ending of an older order is shown once more. */
const MOST = 500;

const readShown = async () => ((await keyValueStore.getItem(SHOWN).catch(() => null)) ?? '').split(' ');

const shownQuery = () =>
  queryOptions({
    queryKey: ['shown-endings', sessionRevision()],
    queryFn: readShown,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  });

const keepShown = (ids: string) => keyValueStore.setItem(SHOWN, ids).catch(() => undefined);

/** Notes an order that the buyer has ended themselves: they need not be told, even if they leave at once. */
export async function noteOwnEnding(queries: QueryClient, orderId: string): Promise<void> {
  const query = shownQuery();
  const shown = await queries.ensureQueryData(query);
  await keepShown([orderId, ...(await readShown())].join(' '));
  queries.setQueryData(query.queryKey, [orderId, ...shown]);
}

/**
 * Returns a function that tells whether an order has ended without goods since this phone last showed it: somebody may
 * still wait for them. The answer stays the same as long as the business is served.
 */
export function useNewEndings(rows: readonly BuyerPurchaseOrderRow[] = []) {
  const { data: shown } = useQuery(shownQuery());
  const ended = rows.filter(({ lifecycle }) => hasEndedEarly(lifecycle)).map((row) => row.purchase_order_id);
  const ids = shown && [...new Set([...ended, ...shown])].slice(0, MOST).join(' ');
  useEffect(() => {
    if (ids) void keepShown(ids);
  }, [ids]);
  return ({ purchase_order_id: id }: BuyerPurchaseOrderRow) =>
    shown !== undefined && ended.includes(id) && !shown.includes(id);
}
