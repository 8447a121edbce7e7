/*
 * Admits an agent and has addCustomersAndOrders make two customers for them, along with their
 * orders.
 */
import { addPerson } from '../samples/addPerson';
import { addCustomersAndOrders } from '../samples/agentOrders';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'two customers',
  start: (world) => {
    addCustomersAndOrders(world, admitAgent(world, addPerson(world, 'An agent')).id, 2);
  },
};
