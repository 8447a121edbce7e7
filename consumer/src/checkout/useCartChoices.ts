import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import { type CartChoices, cartChoices } from './CartChoices';

/**
 * What was chosen for a cart outlives a look at the goods, and the app. The next cart and another customer begin anew; but a
 * cart that comes while the checkout is in front changes no choice under its user's eyes.
 */
export function useCartChoices(cart: ConsumerCart | undefined) {
  const cartId = cart?.cart?.cart_id;
  const goods = cart?.items;
  const own = cartChoices(cartId, goods);
  useEffect(() => {
    if (cartId) void own.follow(goods ?? []);
  }, [cartId, goods, own]);
  const isInFront = useIsFocused();
  const [opened, open] = useState<CartChoices>();
  if (isInFront && cartId && opened !== own && !opened?.isUnderWay()) open(own);
  if (!isInFront && opened) open(undefined);
  const choosing = opened?.isUnderWay() ? opened : own;
  const { choose, offer, subscribe, getView, getDrawn } = choosing;
  useFocusEffect(useCallback(() => choose({ type: 'opened' }), [choose]));
  const kept = useSyncExternalStore(subscribe, getDrawn);
  const isRestored = useSyncExternalStore(subscribe, () => getView().isRestored);
  return {
    kept,
    choose,
    offer,
    /** Holds the new place as it is typed, and who receives the order. Only whoever draws these is drawn for each letter. */
    choosing,
    isRestored: isRestored || !cartId,
  };
}
