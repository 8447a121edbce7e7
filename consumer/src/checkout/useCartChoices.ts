import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import { type CartChoices, cartChoices } from './CartChoices';

/**
 * What was chosen for a cart outlives a look at the goods, and the app. The next cart, other goods in the same one, and
 * another customer begin anew. `isLive`: the server has told what is in the cart. What takes its place later, while the
 * checkout is in front, changes no choice under its user's eyes; but another cart has a receiver of its own.
 */
export function useCartChoices(cart: ConsumerCart | undefined, isLive: boolean) {
  const cartId = cart?.cart?.cart_id;
  const goods = cart?.items;
  const isInFront = useIsFocused();
  const [opened, open] = useState<CartChoices>();
  const own = cartChoices(cartId, opened ? undefined : goods);
  if (!opened && isInFront && isLive && cartId) open(own);
  if (opened && !isInFront) open(undefined);
  useEffect(() => {
    if (cartId && isInFront) void own.follow(goods ?? []);
  }, [cartId, goods, own, isInFront]);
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
