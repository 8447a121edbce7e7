import { notifyManager, useQueryClient } from '@tanstack/react-query';
import { useCallback, useSyncExternalStore } from 'react';
import { getPurchaseOrder } from '../api/calls/purchaseOrders';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import type { SeenOrder } from './readOrder';

/** For writes to an order: what any screen last read of it, and a way to read it again for all of them. */
export function useFreshOrder(order: WholesalePurchaseOrder) {
  const id = order.purchase_order_id;
  const queries = useQueryClient();
  const cache = queries.getQueryCache();
  const subscribe = useCallback((onChange: () => void) => cache.subscribe(notifyManager.batchCalls(onChange)), [cache]);
  const read = useSyncExternalStore(subscribe, () => {
    const reads = cache.findAll({ queryKey: ['po', id] }).map(({ state }) => state);
    return reads.sort((one, other) => other.dataUpdatedAt - one.dataUpdatedAt)[0];
  });
  const seen = read?.data as SeenOrder | undefined;
  return {
    data: seen?.detail ?? order,
    dataUpdatedAt: read?.dataUpdatedAt ?? 0,
    refetch: async () => {
      const data = await getPurchaseOrder(id).catch((error) => {
        // The page may show an old order: it now reads the order again, or says that it can't.
        void queries.invalidateQueries({ queryKey: ['po', id] });
        throw error;
      });
      queries.setQueriesData({ queryKey: ['po', id] }, (now?: SeenOrder) => now && { ...now, detail: data });
      return { data };
    },
  };
}
