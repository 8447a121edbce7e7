/*
 * Has addCustomersAndOrders make one customer for a new agent, then adds the further kinds of
 * orders to them.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addCustomersAndOrders } from '../samples/agentOrders';
import { addOrderKinds } from '../samples/orderKinds';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'orders of every kind',
  start: (world) => {
    addCustomersAndOrders(world, admitAgent(world, addPerson(world, 'An agent')).id, 1);
    // Read back from the world, because the call above is used for its effect alone.
    const [customer] = agentCustomersIn(world);
    if (customer) addOrderKinds(world, customer.customerId);
  },
};
