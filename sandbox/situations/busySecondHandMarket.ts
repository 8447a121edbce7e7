/*
 * Starts from an agent with one customer and adds twelve more sets of the sample listings.
 */
import { sampleListings } from '../samples/usedGoods';
import type { Situation } from '../server/Family';
import { personalListingsIn } from '../services/secondHand/personalListings';
import { situation as agentWithOneCustomer } from './agentWithOneCustomer';

const TIMES = 13;

export const situation: Situation = {
  name: 'busy second-hand market',
  start: (world) => {
    agentWithOneCustomer.start(world);
    for (let copy = 2; copy <= TIMES; copy += 1) {
      // Each copy needs an id of its own: in the second, `x` becomes `x-2`.
      const more = sampleListings().map((one) => ({
        ...one,
        id: `${one.id}-${copy}`,
        title: `${one.title}, no. ${copy}`,
      }));
      personalListingsIn(world).push(...more);
    }
  },
};
