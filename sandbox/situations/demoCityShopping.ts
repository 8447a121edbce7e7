import { agentCustomersIn } from '../records/agentCustomer';
import { addCityShopping } from '../samples/cityShopping';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const customer = agentCustomersIn(world).find(({ name }) => name === 'Betty Achieng');
    if (customer) addCityShopping(world, customer.customerId, { from: 20, to: 7 });
  },
};
