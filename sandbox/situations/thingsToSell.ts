/*
 * Admits an agent with one customer and adds personal selling, not wholesale, to this customer.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addPersonalSelling } from '../samples/personalSelling';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'things to sell',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    // Listed first, because the sample is told the id alone and may look the customer up.
    agentCustomersIn(world).push(customer);
    addPersonalSelling(world, customer.customerId);
  },
};
