import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addParcelsOnTheWay } from '../samples/parcelsOnTheWay';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'parcels on the way',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
    addParcelsOnTheWay(world, customer.customerId);
  },
};
