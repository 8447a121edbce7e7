import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import { cartChoices } from './CartChoices';

/**
 * What was chosen for a cart outlives a look at the goods, and the app. The next cart, and another customer, begin anew.
 * `isLive`: the server has told which cart it is. One that takes its place later changes no choice under its user's eyes,
 * but has a receiver of its own.
 */
export function useCartChoices(cart: ConsumerCart | undefined, isLive: boolean) {
  const cartId = cart?.cart?.cart_id;
  const own = cartChoices(cartId);
  const [opened, open] = useState<typeof own>();
  if (!opened && isLive && cartId) open(own);
  useEffect(() => {
    if (cartId) void own.recall();
  }, [cartId, own]);
  const choosing = opened ?? own;
  const { choose, offer, subscribe, getView, getDrawn } = choosing;
  useFocusEffect(useCallback(() => choose({ type: 'opened' }), [choose]));
  const kept = useSyncExternalStore(subscribe, getDrawn);
  const isRecalled = useSyncExternalStore(subscribe, () => getView().isRecalled);
  return {
    kept,
    choose,
    offer,
    /** Holds the new place as it is typed. */
    choosing,
    /** Holds who receives the order. Only whoever draws that is drawn again for each letter of it. */
    receiving: own,
    isRecalled: isRecalled || !cartId,
  };
}
