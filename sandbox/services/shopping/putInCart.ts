import { cart, cartLine, cartsIn } from '../../records/cart';
import type { World } from '../../server/World';
import { refuseLiveAnimals } from './liveAnimals';
import { saleOf } from './marketplace';

interface Wanted {
  offerId: string;
  price: number;
  quantity: number;
}

/** Adds goods to what a customer's cart holds. */
export function putInCart(world: World, customerId: string, wanted: Wanted[]): void {
  const held = cartsIn(world).get(customerId) ?? cart({ version: 0 });
  for (const { offerId, price, quantity } of wanted) {
    refuseLiveAnimals(saleOf(world, offerId).product);
    const known = held.lines.find((line) => line.offerId === offerId);
    if (known) known.quantity += quantity;
    else held.lines.push(cartLine({ offerId, price, quantity }));
  }
  held.version += 1;
  cartsIn(world).set(customerId, held);
}
