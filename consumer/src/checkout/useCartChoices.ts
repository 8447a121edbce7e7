import { perSignIn, ViewStore } from '@marevo/ui/writes';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import { accountKey } from '../api/clientSession';
import { type CheckoutAction, type CheckoutChoices, checkoutChoices, FIRST_CHOICES } from './model/checkoutChoices';
import type { DeliveryOffer } from './model/seenChoices';

class CartChoices extends ViewStore<CheckoutChoices> {
  private offeredFor?: string;

  constructor() {
    super(FIRST_CHOICES);
  }

  choose = (action: CheckoutAction): void => this.show(checkoutChoices(this.view, action));

  /** `owner` names the place and the cart. */
  offer = (owner: string, offer: Omit<DeliveryOffer, 'isFirst'>): void => {
    this.choose({ type: 'offered', offer: { ...offer, isFirst: this.offeredFor !== owner } });
    this.offeredFor = owner;
  };
}

const cartChoices = perSignIn(() => new CartChoices());

/**
 * What was chosen for a cart outlives a look at the goods. The next cart, and another customer, begin anew. `isLive`: the
 * server has told which cart it is. One that takes its place later changes no choice under its user's eyes.
 */
export function useCartChoices(cart: ConsumerCart | undefined, isLive: boolean) {
  const cartId = cart?.cart?.cart_id;
  const [openedFor, openFor] = useState<string>();
  const owner = openedFor ?? accountKey(`checkout ${cartId}`);
  if (!openedFor && isLive && cartId) openFor(owner);
  const { choose, offer, subscribe, getView } = cartChoices(owner);
  useFocusEffect(useCallback(() => choose({ type: 'opened' }), [choose]));
  return { kept: useSyncExternalStore(subscribe, getView), choose, offer };
}
