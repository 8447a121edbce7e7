/*
 * Starts a world with an agent and customers, then adds businesses with the first customer as
 * owner and the second as helper.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import { addCustomersAndOrders } from '../samples/agentOrders';
import { addBusinesses } from '../samples/businesses';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';
import { shopperOf } from '../services/shopping/shopperOf';

export const situation: Situation = {
  name: 'a business account',
  start: (world) => {
    addCustomersAndOrders(world, admitAgent(world, addPerson(world, 'An agent')).id, 2);
    // With one customer `helper` is undefined and the businesses still come; without any, nothing
    // is added.
    const [owner, helper] = agentCustomersIn(world).map(({ customerId }) => shopperOf(world, customerId));
    if (owner) addBusinesses(world, owner, helper);
  },
};
