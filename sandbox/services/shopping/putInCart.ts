import { isDeepStrictEqual } from 'node:util';
import { type Cart, type CartLine, cart, cartLine, cartsIn } from '../../records/cart';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { refuseLiveAnimals } from './liveAnimals';
import { saleOf } from './marketplace';
import { chosenOptions, missingChoice } from './productPage';

type Wanted = Pick<CartLine, 'offerId' | 'quantity' | 'customization'>;

/** What a cart holds of goods that are added now, at today's price. Refuses what can't be ordered like that. */
export function newLine(world: World, { offerId, quantity, customization }: Wanted): CartLine {
  const sale = saleOf(world, offerId);
  refuseLiveAnimals(sale.product);
  const missing = missingChoice(sale, customization);
  if (missing) throw new Refusal(400, missing);
  return cartLine({ offerId, quantity, customization, ...chosenOptions(sale, customization) });
}

/** The line of a cart that holds the same already: two cakes with other words are two lines. */
export const sameLine = ({ lines }: Cart, { offerId, choices }: CartLine): CartLine | undefined =>
  lines.find((line) => line.offerId === offerId && isDeepStrictEqual(line.choices, choices));

/** Adds goods to what a customer's cart holds: all of them, or none if one is refused. */
export function putInCart(world: World, customerId: string, wanted: Wanted[]): Cart {
  const lines = wanted.map((one) => newLine(world, one));
  const held = cartsIn(world).get(customerId) ?? cart({ version: 0 });
  for (const line of lines) {
    const known = sameLine(held, line);
    if (known) known.quantity += line.quantity;
    else held.lines.push(line);
  }
  held.version += 1;
  cartsIn(world).set(customerId, held);
  return held;
}
