import { queryOptions } from '@tanstack/react-query';
import { type ConsumerCart, getCart } from '../api/calls/cart';

/** How long a cart that was read counts as the one that the server holds. */
export const CART_FRESH_MS = 30_000;

export const cartQuery = queryOptions({
  queryKey: ['cart'],
  queryFn: getCart,
  staleTime: CART_FRESH_MS,
  retry: false,
});

export const cartUnits = (cart: ConsumerCart | null | undefined): number =>
  (cart?.items ?? []).reduce((units, { quantity }) => units + quantity, 0);

/** The cart that can be ordered, if there is one. */
export const filledCart = ({ cart, items }: ConsumerCart): string | undefined =>
  items?.length ? cart?.cart_id : undefined;
