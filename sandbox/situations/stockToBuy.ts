/*
 * Admits an agent with one customer and prepares wholesale buying for this customer.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addWholesaleBuying } from '../samples/wholesaleBuying';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'stock to buy',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
    // No cart is passed here, unlike in the demo, so the sample itself decides what is in it.
    addWholesaleBuying(world, customer.customerId);
  },
};
