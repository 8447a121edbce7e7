import { errorMessage, isOnline } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { copyPurchaseOrderToCart, previewPurchaseOrderReorder } from '../../api/calls/purchaseOrders';
import { refreshStockLists } from '../../lists/refreshStockLists';
import type { ReorderPreview } from '../../records/OrderPayment';
import type { CartCopyItem, CartCopyResult } from '../../records/StockList';
import { useBuyer } from '../../session/useBuyer';
import { useSessionCheck } from '../../session/useSessionCheck';

/** The goods that the shop sells today as they were bought, at the terms that the buyer sees. */
const readyGoods = ({ lines }: ReorderPreview): CartCopyItem[] =>
  lines.flatMap(({ wholesale_offer_id, current }) =>
    wholesale_offer_id && current?.can_copy
      ? [{ wholesale_offer_id, quantity: current.quantity, offer_version: current.offer_version }]
      : [],
  );

/** Puts the goods of an earlier order into the cart. Twice does no harm: what is in the cart stays as it is. */
export function useCartCopy(orderId: string, disabled: boolean) {
  const { key } = useBuyer();
  const requireSession = useSessionCheck();
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const [results, setResults] = useState<CartCopyResult['results']>();
  const [failure, setFailure] = useState<string>();
  const preview = useQuery({
    queryKey: ['wholesale-reorder-preview', ...key, orderId],
    queryFn: () => previewPurchaseOrderReorder(orderId),
    enabled: !disabled,
    // Read again whenever the goods are shown, but not with each look at the order.
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnMount: 'always',
  });
  const items = preview.data ? readyGoods(preview.data) : [];
  const canCopy = !disabled && !preview.isFetching && !preview.isError && items.length > 0;

  const copy = () =>
    run('copy', async () => {
      setFailure(undefined);
      try {
        requireSession('Check the current order again.');
        setResults((await copyPurchaseOrderToCart(orderId, items)).results);
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
        // A read tells at once whether the connection is back, without which nobody can try again.
        if (!isOnline()) await preview.refetch();
      }
      void refreshStockLists(queries);
    });
  return { preview, readyCount: items.length, canCopy, copy, busy, results, failure };
}
