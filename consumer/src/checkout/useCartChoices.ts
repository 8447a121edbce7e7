import { perSignIn, ViewStore } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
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

/** What was chosen for a cart outlives a look at the goods. The next cart, and another customer, begin anew. */
export function useCartChoices(cart: ConsumerCart | undefined) {
  const { choose, offer, subscribe, getView } = cartChoices(accountKey(`checkout ${cart?.cart?.cart_id}`));
  return { kept: useSyncExternalStore(subscribe, getView), choose, offer };
}
