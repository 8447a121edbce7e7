import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import { type CartChoices, cartChoices } from './CartChoices';

/**
 * What was chosen for a cart outlives a look at the goods, and the app. The next cart and another customer begin anew.
 * But if another cart arrives while the checkout is in front, nothing changes under its user's eyes.
 */
export function useCartChoices(cart: ConsumerCart | undefined) {
  const cartId = cart?.cart?.cart_id;
  const goods = cart?.items;
  const own = cartChoices(cartId);
  useEffect(() => {
    if (cartId) void own.follow(goods ?? []);
  }, [cartId, goods, own]);
  const isInFront = useIsFocused();
  const [opened, open] = useState<CartChoices>();
  if (isInFront && cartId && opened !== own && !opened?.isFollowed()) open(own);
  if (!isInFront && opened) open(undefined);
  const choosing = opened?.isFollowed() ? opened : own;
  const { choose, offer, subscribe, getDrawn, isFollowed } = choosing;
  useFocusEffect(useCallback(() => choose({ type: 'opened' }), [choose]));
  const kept = useSyncExternalStore(subscribe, getDrawn);
  const isRestored = useSyncExternalStore(subscribe, isFollowed);
  return {
    kept,
    choose,
    offer,
    /**
     * The new place as it is typed, and who receives the order. Only what subscribes to it is drawn for each letter.
     */
    choosing,
    isRestored: isRestored || !cartId,
  };
}
