import type { CartItem, ConsumerCart } from '../../api/calls/cart';

/** The cart after the server has changed a line. 0 pieces: the line is gone. */
export const withQuantity = (
  cart: ConsumerCart | undefined,
  { cart_item_id }: CartItem,
  quantity: number,
): ConsumerCart | undefined =>
  cart && {
    ...cart,
    items: cart.items?.flatMap((item) => {
      if (item.cart_item_id !== cart_item_id) return item;
      return quantity > 0 ? { ...item, quantity } : [];
    }),
  };
