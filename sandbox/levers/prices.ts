/*
 * Sets a new price on an offer that a shop sells.
 */
import type { OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { salesIn } from '../services/shopping/marketplace';

export const levers: OpenRoutes = {
  'POST /change-price': ({ world, body: { offer: id, price } }) => {
    const sale = salesIn(world).find(({ offer }) => offer.id === id);
    // An unknown offer and a price that is no number, such as "500", get the same 404.
    if (!sale || typeof price !== 'number') throw new Refusal(404, 'No shop sells this.');
    sale.offer.price = price;
  },
};
