/*
 * Finds an owner and a helper by name among the customers, who must be in the world before this
 * runs. Without the owner nothing happens; without the helper the businesses are still added.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { buyingBookOf } from '../records/buyingRequest';
import { addBusinesses } from '../samples/businesses';
import type { Situation } from '../server/Family';
import { shopperOf } from '../services/shopping/shopperOf';

/** The first customer's company. Nobody else is there to approve what its owner asks for. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const shopperNamed = (wanted: string) => {
      const customer = agentCustomersIn(world).find(({ name }) => name === wanted);
      return customer && shopperOf(world, customer.customerId);
    };
    const owner = shopperNamed('Amina Nansubuga');
    if (!owner) return;
    addBusinesses(world, owner, shopperNamed('Charles Okot'));
    // The id is written out here, so it must be that of the owner's business.
    buyingBookOf(world, 'nansubuga-catering').selfLimit = 3_000_000;
  },
};
