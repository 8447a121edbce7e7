import { useNetworkStatus } from '@marevo/ui';
import { useFocusEffect } from '@react-navigation/native';
import { type UseQueryResult, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useSyncExternalStore } from 'react';
import type { CartItem, ConsumerCart } from '../../api/calls/cart';
import { cartQuery } from '../cartQuery';
import { cartWork } from './CartWork';
import { type CartContents, cartContents } from './cartContents';
import { additionText, cartWait, UPDATING } from './cartWait';

export type CartChanges = ReturnType<typeof useCartChanges>;

/** What the cart on screen shows of the work on it, and what may be tapped there. */
export function useCartChanges(read: UseQueryResult<ConsumerCart>, contents: CartContents) {
  const queries = useQueryClient();
  const work = cartWork(queries);
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const { running, late, wanted, adding, notice, needsCheck } = view;
  const { online } = useNetworkStatus();
  useEffect(() => work.close, [work]);
  useFocusEffect(useCallback(() => work.cover, [work]));
  // These functions stay the same, or each line would be drawn again. So they look only at the tap what the cart holds.
  const taps = useMemo(() => {
    const contentsNow = () => cartContents(queries.getQueryData(cartQuery.queryKey));
    return {
      change: (line: CartItem, quantity: number) => work.change({ line, quantity, contents: contentsNow() }),
      /** For a typed number and for "Remove", after which no further taps follow. */
      changeNow: (line: CartItem, quantity: number) =>
        work.change({ line, quantity, contents: contentsNow() }, { isFinal: true }),
    };
  }, [work, queries]);

  const wait = cartWait(view);
  const busy = running !== undefined;
  const isLocked = needsCheck || !online || read.isFetching || read.isError;
  const isGuarded = contents.isFood || contents.hasPartsOrBuild;
  // A meal takes further taps while an earlier change, with its look at the cart, is on its way.
  const takesMore = (busy || late) && running !== 'check' && !contents.hasPartsOrBuild;
  const areLinesShut = isGuarded && !takesMore ? busy || isLocked : needsCheck || (isGuarded && !online);
  return {
    /** What the lines show: the last tap counts at once. A line that is being removed stays as it was. */
    quantityOf: ({ cart_item_id, quantity }: CartItem) => wanted[cart_item_id]?.quantity || quantity,
    isChanging: wait !== undefined,
    /** Why the cart can't be ordered yet, in words. */
    wait: wait ?? (read.isFetching ? UPDATING : undefined),
    /** What is on its way into the cart, in words. */
    addition: additionText(view),
    isDisabled: ({ cart_item_id, merchant_product_id }: CartItem) =>
      areLinesShut ||
      wanted[cart_item_id]?.quantity === 0 ||
      adding.some(({ offerId }) => offerId === merchant_product_id),
    ...taps,
    sendNow: work.sendNow,
    check: () => work.check(contents.hasPartsOrBuild),
    checking: running === 'check',
    busy,
    isLocked,
    isReading: read.isFetching,
    readFailed: read.isError,
    needsCheck,
    notice,
  };
}

/** Why the cart can't be ordered yet, in words. */
export function useCartWait(): string | undefined {
  const work = cartWork(useQueryClient());
  return cartWait(useSyncExternalStore(work.subscribe, work.getView));
}
