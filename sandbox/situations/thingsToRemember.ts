/*
 * Admits an agent with one customer and adds the things to remember to this customer.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addThingsToRemember } from '../samples/thingsToRemember';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'things to remember',
  start: (world) => {
    const customer = agentCustomer({ agentId: admitAgent(world, addPerson(world, 'An agent')).id });
    // The sample below gets only the id, so the customer has to be listed by then.
    agentCustomersIn(world).push(customer);
    addThingsToRemember(world, customer.customerId);
  },
};
