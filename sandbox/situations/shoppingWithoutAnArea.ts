/*
 * Admits an agent and lists a single customer for them, setting the address explicitly and saving
 * no place among the customer's shopping details.
 */
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

/** Nothing tells where the customer lives. */
export const situation: Situation = {
  name: 'shopping without an area',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    agentCustomersIn(world).push(agentCustomer({ agentId: agent.id, address: '' }));
  },
};
