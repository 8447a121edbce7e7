import { agentCustomersIn } from '../records/agentCustomer';
import { addWholesaleSelling } from '../samples/wholesaleSelling';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const idOf = (wanted: string) => agentCustomersIn(world).find(({ name }) => name === wanted)?.customerId;
    const [sellerId, buyerId] = [idOf('Amina Nansubuga'), idOf('Charles Okot')];
    if (sellerId && buyerId) addWholesaleSelling(world, { sellerId, buyerId });
  },
};
