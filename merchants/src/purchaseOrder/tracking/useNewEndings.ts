import { keyValueStore } from '@marevo/device';
import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { sessionRevision } from '../../api/clientSession';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { hasEndedEarly } from './buyerTracking';

/** Ids of orders, the last ones first. */
const SHOWN = 'marevo_wholesale_endings_shown';

/** Beyond these, an ending is shown once more. */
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

/** Whoever has ended an order by a tap need not be told of it, also if they leave without a look at their orders. */
export async function noteOwnEnding(queries: QueryClient, orderId: string): Promise<void> {
  const query = shownQuery();
  const shown = await queries.ensureQueryData(query);
  await keepShown([orderId, ...(await readShown())].join(' '));
  queries.setQueryData(query.queryKey, [orderId, ...shown]);
}

/**
 * Asks of an order whether it has ended without goods since this phone last showed it: somebody still waits for them. That
 * holds as long as the business is served.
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
