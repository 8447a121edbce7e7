/*
 * Admits an agent, gives them one customer and adds the told orders to this customer.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addToldOrders } from '../samples/toldOfOrders';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'orders told in full',
  start: (world) => {
    const customer = agentCustomer({ agentId: admitAgent(world, addPerson(world, 'An agent')).id });
    // Listed before the orders are added, as these are tied to the customer by id alone.
    agentCustomersIn(world).push(customer);
    addToldOrders(world, customer.customerId);
  },
};
