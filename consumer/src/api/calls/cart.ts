import { cachedRead } from '@marevo/ui';
import { get, getLive, post, put, remove } from '../call';
import { path } from '../path';

/** The cart as the screen last read it. The server refuses a change that was made to an older one. */
export interface CartRevision {
  cart_id: string;
  version: number;
}

export interface CartItem {
  cart_item_id: string;
  merchant_product_id: string;
  quantity: number;
}

export interface ConsumerCart {
  /** Absent while the customer has no cart. */
  cart?: CartRevision | null;
  items?: CartItem[];
}

export const getCart = () => cachedRead('cart', () => get<ConsumerCart>('/consumer/cart'));

export const getCartLive = () => getLive<ConsumerCart>('/consumer/cart');

interface NewCartItem {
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

export const addCartItem = (item: NewCartItem) => post('/consumer/cart/items', item);

export const updateCartItem = (change: CartItem & { cart_revision?: CartRevision }) =>
  put('/consumer/cart/items', change);

interface RemovedCartItem {
  merchantProductId: string;
  cartItemId?: string | null;
  cartRevision?: CartRevision | null;
}

export async function removeCartItem({ merchantProductId, cartItemId, cartRevision }: RemovedCartItem): Promise<void> {
  await remove('/consumer/cart/items', {
    merchant_product_id: merchantProductId,
    ...(cartItemId && { cart_item_id: cartItemId }),
    ...(cartRevision && { cart_revision: cartRevision }),
  });
}

/** Empties the cart. */
export const abandonCart = () => post('/consumer/cart/clear');

export const getCartPricing = () => get('/consumer/cart/pricing');

export const getCartPricingLive = () => getLive('/consumer/cart/pricing');

export const applyPromoCode = (code: string) => post('/consumer/cart/promo-codes', { code });

export const removePromoCode = async (code: string) => remove(path`/consumer/cart/promo-codes/${code}`);
