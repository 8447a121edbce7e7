import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addAssetActivity } from '../samples/assetActivity';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'vehicles and property',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
    addAssetActivity(world, customer.customerId);
  },
};
