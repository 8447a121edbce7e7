import { isDefiniteRefusal } from '@marevo/ui/writes';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { copyPurchaseOrderToCart, previewPurchaseOrderReorder } from '../../api/calls/purchaseOrders';
import { isRefused } from '../../lists/CartUpdated';
import { copyPlace, stockListWork } from '../../lists/StockListWork';
import type { ReorderPreview } from '../../records/OrderPayment';
import type { CartCopyItem, CartCopyResult } from '../../records/StockList';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';

/** The goods that the shop sells today as they were bought, at the terms that the buyer sees. */
const readyGoods = ({ lines }: ReorderPreview): CartCopyItem[] =>
  lines.flatMap(({ wholesale_offer_id, current }) =>
    wholesale_offer_id && current?.can_copy
      ? [{ wholesale_offer_id, quantity: current.quantity, offer_version: current.offer_version }]
      : [],
  );

/**
 * Puts the goods of an earlier order into the cart. A second try does no harm: what is in the cart stays as it is. A
 * buyer who goes on to the cart at once reads there that the goods are on their way, and which did not get in.
 */
export function useCartCopy(orderId: string, disabled: boolean) {
  const { key } = useBuyer();
  const { session } = useAuth();
  const navigation = useNavigation();
  const isInFront = useIsFocused();
  const work = stockListWork(useQueryClient(), session?.token ?? '');
  const { running, failures } = useSyncExternalStore(work.watch, work.getView);
  const place = copyPlace(orderId);
  const [results, setResults] = useState<CartCopyResult['results']>();
  const preview = useQuery({
    queryKey: ['wholesale-reorder-preview', ...key, orderId],
    queryFn: () => previewPurchaseOrderReorder(orderId),
    enabled: !disabled,
    // Read again whenever the goods are shown, but not with each look at the order.
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnMount: 'always',
  });
  const lines = preview.data?.lines ?? [];
  // Leaves out goods that got in before: the buyer may have ordered them since, and would get them twice.
  const gotIn = results?.filter((one) => !isRefused(one)) ?? [];
  const isLeft = (item: CartCopyItem) => gotIn.every((one) => one.wholesale_offer_id !== item.wholesale_offer_id);
  const items = preview.data ? readyGoods(preview.data).filter(isLeft) : [];
  const canCopy = !disabled && !preview.isFetching && !preview.isError && items.length > 0 && !running;

  /** The cart doesn't repeat a failure that the buyer has read here. */
  const leave = useEffectEvent(() => work.forgetFailures(Object.keys(failures).filter((other) => other !== place)));
  useEffect(() => (isInFront ? () => leave() : undefined), [isInFront]);

  const nameOf = (offerId: string) => lines.find((line) => line.wholesale_offer_id === offerId)?.name ?? 'Goods';
  const copy = () =>
    work.write({
      place,
      call: () =>
        copyPurchaseOrderToCart(orderId, items).catch((error) => {
          if (isDefiniteRefusal(error)) void preview.refetch();
          throw error;
        }),
      changedText: 'Check the current order again.',
      onDone: (answer) => {
        setResults(answer && [...gotIn, ...answer.results]);
        const missing = answer?.results.flatMap(({ wholesale_offer_id: id, reason }) =>
          reason ? `${nameOf(id)}: ${reason}` : [],
        );
        if (!missing?.length) return;
        // Reads today's terms for the next try.
        if (navigation.isFocused()) void preview.refetch();
        else work.tell(place, missing.join('\n'));
      },
    });
  return {
    preview,
    readyCount: items.length,
    canCopy,
    copy,
    busy: running === place,
    results,
    failure: failures[place]?.text,
    nameOf,
  };
}
