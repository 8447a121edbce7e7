import { keyValueStore } from '@marevo/device';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { sessionRevision } from '../../api/clientSession';
import { hasEndedEarly } from '../../purchaseOrder/tracking/buyerTracking';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';

/** Ids of orders, the last ones first. */
const SHOWN = 'marevo_wholesale_endings_shown';

/** Beyond these, an ending is shown once more. */
const MOST = 500;

const readShown = async () => ((await keyValueStore.getItem(SHOWN).catch(() => null)) ?? '').split(' ');

/**
 * Asks of an order whether it has ended without goods since this phone last showed it: somebody still waits for them. That
 * holds as long as the business is served.
 */
export function useNewEndings(rows: readonly BuyerPurchaseOrderRow[] = []) {
  const { data: shown } = useQuery({
    queryKey: ['shown-endings', sessionRevision()],
    queryFn: readShown,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  });
  const ended = rows.filter(({ lifecycle }) => hasEndedEarly(lifecycle)).map((row) => row.purchase_order_id);
  const ids = shown && [...new Set([...ended, ...shown])].slice(0, MOST).join(' ');
  useEffect(() => {
    if (ids) keyValueStore.setItem(SHOWN, ids).catch(() => undefined);
  }, [ids]);
  return ({ purchase_order_id: id }: BuyerPurchaseOrderRow) =>
    shown !== undefined && ended.includes(id) && !shown.includes(id);
}
