import { agentCustomersIn } from '../records/agentCustomer';
import { addWholesaleBuying } from '../samples/wholesaleBuying';
import { addWholesaleDrafts } from '../samples/wholesaleDrafts';
import type { Situation } from '../server/Family';

/** Nothing of the last order, so that its goods can be bought again. */
const CART = [
  { offerId: 'bulk-sugar-1-kg--kasozi', quantity: 3 },
  { offerId: 'bulk-maize-flour-2-kg--owino', quantity: 4 },
];

/** Agents can't put new goods into a wholesale cart: they order what the business of each customer has put into it. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    for (const { name, customerId } of agentCustomersIn(world)) {
      // No business may have two carts, and these samples bring one of their own.
      if (name === 'Charles Okot') addWholesaleDrafts(world, customerId);
      else addWholesaleBuying(world, customerId, CART);
    }
  },
};
