import type { ConsumerCart } from '../api/calls/cart';

export type Price = string | number;

/** How many pieces at these prices are in the cart. It tells what was added where the server names no offer. */
export const unitsAt = (prices: readonly Price[], cart: ConsumerCart | null | undefined): number =>
  (cart?.items ?? [])
    .filter(({ price_at_add }) => prices.some((price) => Number(price_at_add) === Number(price)))
    .reduce((units, { quantity }) => units + quantity, 0);
