import { agentCustomersIn } from '../records/agentCustomer';
import { addOrderKinds } from '../samples/orderKinds';
import { addWholesaleBuying } from '../samples/wholesaleBuying';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const amina = agentCustomersIn(world).find(({ name }) => name === 'Amina Nansubuga');
    if (!amina) return;
    addOrderKinds(world, amina.customerId);
    // The cart holds nothing of her last order, so that its goods can be bought again.
    addWholesaleBuying(world, amina.customerId, [
      { offerId: 'bulk-sugar-1-kg--kasozi', quantity: 3 },
      { offerId: 'bulk-maize-flour-2-kg--owino', quantity: 4 },
    ]);
  },
};
