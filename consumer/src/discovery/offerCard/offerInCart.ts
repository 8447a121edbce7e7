import type { ConsumerCart } from '../../api/calls/cart';
import type { UsedBasket } from '../../api/calls/usedBasket';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';

/** What a card can say of its offer in the cart. */
export interface OfferInCart {
  quantity: number;
  /** The line that a tap changes. */
  cartItemId?: string;
  /** The cart holds the offer with choices of the customer, or on several lines: only its page can change it. */
  hasChoices: boolean;
}

export const NOT_IN_CART: OfferInCart = { quantity: 0, hasChoices: false };

export function offerInCart(cart: ConsumerCart | null | undefined, merchantProductId?: string): OfferInCart {
  const lines = (cart?.items ?? []).filter((line) => line.merchant_product_id === merchantProductId);
  const [line] = lines;
  if (!line) return NOT_IN_CART;
  const isPlain = lines.length === 1 && Object.keys(line.customization ?? {}).length === 0;
  return isPlain
    ? { quantity: line.quantity, cartItemId: line.cart_item_id, hasChoices: false }
    : { quantity: 0, hasChoices: true };
}

export const offerInBasket = (basket: UsedBasket | null | undefined, listingId?: string): OfferInCart =>
  basket?.items?.some((item) => item.listing_id === listingId) ? { quantity: 1, hasChoices: false } : NOT_IN_CART;

const OWN_CHECKOUT = ['HEALTH', 'BUILD', 'MOTORS'];

/** Whether the offer can join the cart from its own page only. */
export function needsItsPage(offer: DiscoveryOffer, vertical: string, { hasChoices }: OfferInCart): boolean {
  const { kind, fromPrice, merchantProductId, listingId } = offer;
  const canBeAdded = kind === 'USED' ? listingId : merchantProductId;
  return (kind === 'GOODS' && OWN_CHECKOUT.includes(vertical)) || fromPrice === true || hasChoices || !canBeAdded;
}
