import { warnIfLeftDuring } from '@marevo/ui';
import { isOutcomeUnclear } from '@marevo/ui/writes';
import { addCartItem, type ConsumerCart, getCartLive, removeCartItem, updateCartItem } from '../../api/calls/cart';
import { addToBasket, getUsedBasket, removeFromBasket, type UsedBasket } from '../../api/calls/usedBasket';
import { cartRevision } from '../../cart/cartRevision';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { reportOfferTap } from '../reportOfferTap';
import { isAsShown } from './isAsShown';
import { type OfferInCart, offerInBasket, offerInCart } from './offerInCart';

/** How many of one offer fit into a cart. */
export const MOST = 99;

/** The change may have been made, or the cart could not be read after it. */
export class UnclearCart extends Error {
  constructor() {
    super('Could not confirm the cart change. Check your cart before trying again.');
  }
}

/**
 * What came of a tap. "late": it was done, and the cart does not show it yet. "outdated": the cart is not what the card showed.
 */
export type ChangeEnd = 'added' | 'done' | 'late' | 'outdated' | 'needsPage';

interface Change<Held> {
  offer: DiscoveryOffer;
  step: 1 | -1;
  /** What the card showed when it was tapped. */
  shown: OfferInCart;
  /** Gets each fresh cart, so that all screens show it. */
  keep: (held: Held) => void;
}

/** Adds a second-hand thing to the basket, or takes it out. */
export async function changeBasket({ offer, step, shown, keep }: Change<UsedBasket>): Promise<ChangeEnd> {
  const { listingId = '' } = offer;
  const basket = await warnIfLeftDuring(getUsedBasket());
  keep(basket);
  const { quantity } = offerInBasket(basket, listingId);
  if (quantity !== shown.quantity) return 'outdated';
  if (quantity + step !== 0 && quantity + step !== 1) return 'done';
  if (step === 1) reportOfferTap(offer);
  const changed = await sent(() => (step === 1 ? addToBasket(listingId) : removeFromBasket(listingId)));
  keep(changed);
  return step === 1 && offerInBasket(changed, listingId).quantity === 1 ? 'added' : 'done';
}

/** Changes how many of a good or a meal the cart holds. One more is added only if the offer still is as its card shows. */
export async function changeCart({ offer, step, shown, keep }: Change<ConsumerCart>): Promise<ChangeEnd> {
  const { merchantProductId = '' } = offer;
  const cart = await warnIfLeftDuring(getCartLive());
  keep(cart);
  const line = offerInCart(cart, merchantProductId);
  if (line.hasChoices) return 'needsPage';
  if (line.quantity !== shown.quantity || line.cartItemId !== shown.cartItemId) return 'outdated';
  const quantity = line.quantity + step;
  if (quantity < 0 || quantity > MOST) return 'done';
  if (step === 1 && !(await warnIfLeftDuring(isAsShown(offer, cart)))) return 'needsPage';

  if (!line.cartItemId) reportOfferTap(offer);
  await sent(() => writeLine({ offer, cart, cartItemId: line.cartItemId, quantity }));
  const changed = await getCartLive().catch(() => {
    throw new UnclearCart();
  });
  if (offerInCart(changed, merchantProductId).quantity !== quantity) return 'late';
  keep(changed);
  return step === 1 ? 'added' : 'done';
}

interface NewQuantity {
  offer: DiscoveryOffer;
  cart: ConsumerCart;
  cartItemId?: string;
  quantity: number;
}

function writeLine({ offer, cart, cartItemId, quantity }: NewQuantity): Promise<unknown> {
  const { kind, merchantProductId = '', price } = offer;
  const revision = cartRevision(cart);
  if (!cartItemId) {
    return addCartItem({
      merchant_product_id: merchantProductId,
      quantity,
      ...(kind === 'MEAL' && {
        expected_food_unit_price: price ?? undefined,
        food_cart_revision: revision ?? { cart_id: null, version: null },
      }),
    });
  }
  // A cart with such goods has been checked as a whole, so the server takes changes to that very cart only.
  const isChecked = cart.items?.some(({ build_purchase, motors_purchase }) => build_purchase || motors_purchase);
  const changed = isChecked ? revision : undefined;
  if (quantity === 0) return removeCartItem({ merchantProductId, cartItemId, cartRevision: changed });
  return updateCartItem({
    merchant_product_id: merchantProductId,
    cart_item_id: cartItemId,
    quantity,
    ...(changed && { cart_revision: changed }),
  });
}

async function sent<Answer>(write: () => Promise<Answer>): Promise<Answer> {
  try {
    return await write();
  } catch (error) {
    throw isOutcomeUnclear(error) ? new UnclearCart() : error;
  }
}
