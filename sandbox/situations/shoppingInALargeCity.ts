import { agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addCustomersAndOrders } from '../samples/agentOrders';
import { addCityShopping } from '../samples/cityShopping';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'shopping in a large city',
  start: (world) => {
    addCustomersAndOrders(world, admitAgent(world, addPerson(world, 'An agent')).id, 1);
    const [customer] = agentCustomersIn(world);
    if (customer) addCityShopping(world, customer.customerId, { from: 0, to: 24 });
  },
};
