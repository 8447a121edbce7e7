import { type CartItem, type ConsumerCart, removeCartItem, updateCartItem } from '../../api/calls/cart';
import { serverMessage } from '../../api/serverMessage';
import { cartRevision } from '../cartRevision';
import type { CartContents } from './cartContents';

/** Another number of pieces for a line of the cart. */
export interface LineChange {
  line: CartItem;
  /** 0 takes the line out of the cart. */
  quantity: number;
  /** What the cart held at the tap. */
  contents: CartContents;
}

/**
 * How long to wait for further taps on a stepper, which then go out as one change. Longer for a lower quantity: a user
 * who goes down to what a shop has left may tap calmly, and each step on the way there would be refused.
 */
export const pauseMs = ({ line, quantity }: LineChange): number => (quantity < line.quantity ? 1000 : 400);

/** Whether a cart shows the change. */
export const showsChange =
  ({ line, quantity }: LineChange) =>
  ({ items }: ConsumerCart): boolean =>
    (items?.find(({ cart_item_id }) => cart_item_id === line.cart_item_id)?.quantity ?? 0) === quantity;

/** `held`: the cart as this phone knows it. Vehicle parts and building materials are changed in that very cart only. */
export async function sendChange({ line, quantity, contents }: LineChange, held?: ConsumerCart): Promise<void> {
  const { merchant_product_id, cart_item_id } = line;
  const revision = contents.hasPartsOrBuild ? cartRevision(held) : undefined;
  if (contents.hasPartsOrBuild && !revision) throw new Error('The cart has no record to change.');
  if (quantity === 0) {
    await removeCartItem({
      merchantProductId: merchant_product_id,
      cartItemId: cart_item_id,
      cartRevision: revision,
    });
  } else {
    await updateCartItem({
      merchant_product_id,
      cart_item_id,
      quantity,
      ...(revision && { cart_revision: revision }),
    });
  }
}

/** What the server said of a change that it has refused. */
export const refusalText = (error: unknown, { quantity }: LineChange): string =>
  serverMessage(
    error,
    quantity ? 'Could not update that item. Your cart has not changed.' : 'Could not remove that item. Try again.',
  );
