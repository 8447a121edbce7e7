import { rareListings } from '../samples/usedGoods';
import type { Situation } from '../server/Family';
import { personalListingsIn } from '../services/secondHand/personalListings';

/** Adds used things, so that people who look around find something in each category. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    personalListingsIn(world).push(...rareListings());
  },
};
