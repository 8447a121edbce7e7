/*
 * Changes the price of a dish, or whether it is sold out, on the record itself.
 */
import type { OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { dishesOf, restaurantsIn } from '../services/shopping/meals';

export const levers: OpenRoutes = {
  'POST /change-dish': ({ world, body: { id, price, soldOut } }) => {
    const dish = restaurantsIn(world)
      .flatMap(dishesOf)
      .find((one) => one.id === id);
    if (!dish) throw new Refusal(404, 'No restaurant cooks this.');
    // The type checks let 0 and false through, while a missing field changes nothing.
    if (typeof price === 'number') dish.price = price;
    if (typeof soldOut === 'boolean') dish.soldOut = soldOut;
  },
};
