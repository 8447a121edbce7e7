import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addWholesaleDrafts } from '../samples/wholesaleDrafts';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'a business with spending rules',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id, name: 'Charles Okot', phone: '+256701556201' });
    agentCustomersIn(world).push(customer);
    addWholesaleDrafts(world, customer.customerId);
  },
};
