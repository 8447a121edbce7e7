import { cachedRead } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { CartAvailability } from '../../records/checkout/CartAvailability';
import type { CartPricing } from '../../records/checkout/cartPricing';
import type { PackSize } from '../../records/goods/packSize';
import type { PartCompatibility } from '../../records/goods/partCompatibility';
import { apiFetch, apiFetchLive } from '../apiFetch';
import { get, getLive, post, put, remove } from '../call';

/** The cart as the screen last read it. The server refuses a change if the cart has changed since. */
export interface CartRevision {
  cart_id: string;
  version: number;
}

/** One line of the cart. The same offer has two lines if the customer chose different options. */
export interface CartItem {
  cart_item_id: string;
  merchant_product_id: string;
  /** The shop, or the restaurant of a meal. */
  merchantId?: string | null;
  merchantBusinessName?: string | null;
  productName: string;
  quantity: number;
  /** The unit price when the line was added or last priced. */
  price_at_add: string;
  price_version_at_add?: number | string | null;
  customization?: readonly { label: string; value: string }[] | null;
  isRestaurant?: boolean;
  foodPhotoUrl?: string | null;
  productPhotoUrl?: string | null;
  conditionLabel?: string | null;
  /** The chosen variant: a value for each option, in the server's order. */
  variantOptions?: Record<string, string> | null;
  motors_purchase?: { compatibility?: PartCompatibility | null } | null;
  build_purchase?: { pack: PackSize | null } | null;
  health_purchase?: {
    facts?: readonly { label: string; value: string }[] | null;
    /** A medicine for which the customer may send a prescription. */
    prescription_category?: boolean;
  } | null;
  returnPolicy?: { disclosure: string } | null;
}

export interface ConsumerCart {
  /** Absent while the customer has no cart. "OPEN", or without a status: it can be ordered. */
  cart?: (CartRevision & { status?: string }) | null;
  items?: CartItem[] | null;
}

/** The server may still answer the cart of the last order. Its goods are left out, so that nobody orders them again. */
const withoutOrdered = (held: ConsumerCart): ConsumerCart =>
  (held?.cart?.status ?? 'OPEN') === 'OPEN' ? held : { ...held, items: [] };

export const getCart = () => cachedRead('cart', () => get<ConsumerCart>('/consumer/cart')).then(withoutOrdered);

export const getCartLive = () => getLive<ConsumerCart>('/consumer/cart').then(withoutOrdered);

/** For a page that anybody may look at, such as a menu: a customer without an area isn't asked for one there. */
export const getCartUnasked = () =>
  apiFetchLive<ConsumerCart>('/consumer/cart', { challenged: true }).then(withoutOrdered);

export interface NewCartItem {
  merchant_product_id: string;
  quantity: number;
  /** The chosen options, by the option's key. */
  customization?: object;
  /** A meal's unit price with its options, in shillings. */
  expected_food_unit_price?: number;
  /** Both null while the customer has no cart. */
  food_cart_revision?: CartRevision | { cart_id: null; version: null };
  /** Empties a cart that holds meals of another restaurant. */
  replace_cart?: true;
}

/**
 * Outlives the session: if the agent leaves the customer's shop before the answer, the cart says later why something
 * did not get in.
 */
export const addCartItem = (item: NewCartItem) =>
  apiFetch('/consumer/cart/items', { method: 'POST', body: item, outlivesSession: true });

interface CartItemChange extends Pick<CartItem, 'cart_item_id' | 'merchant_product_id' | 'quantity'> {
  cart_revision?: CartRevision;
}

export const updateCartItem = (change: CartItemChange) => put('/consumer/cart/items', change);

interface RemovedCartItem {
  merchantProductId: string;
  cartItemId?: string | null;
  cartRevision?: CartRevision | null;
}

/**
 * Outlives the session: what waits for its end, such as a switch to another merchant, learns it also after the agent
 * has left the shop.
 */
export async function removeCartItem({ merchantProductId, cartItemId, cartRevision }: RemovedCartItem): Promise<void> {
  const body = {
    merchant_product_id: merchantProductId,
    ...(cartItemId && { cart_item_id: cartItemId }),
    ...(cartRevision && { cart_revision: cartRevision }),
  };
  await apiFetch('/consumer/cart/items', { method: 'DELETE', body, outlivesSession: true });
}

/**
 * Empties the cart.
 * @public
 */
export const abandonCart = () => post('/consumer/cart/clear');

export const getCartPricing = () => get<CartPricing>('/consumer/cart/pricing');

export const getCartPricingLive = () => getLive<CartPricing>('/consumer/cart/pricing');

export const applyPromoCode = (code: string) => withRecord(post<CartPricing>('/consumer/cart/promo-codes', { code }));

export const removePromoCode = async (code: string) =>
  withRecord(remove<CartPricing>(path`/consumer/cart/promo-codes/${code}`));

/** Spends reward points on the cart; 0 takes them back. */
export const setCartPoints = (points: number) => put('/consumer/cart/points', { points });

/** Whether all that lies in the cart can still be bought as it is. */
export const getCartAvailability = () => get<CartAvailability>('/consumer/cart/availability');
