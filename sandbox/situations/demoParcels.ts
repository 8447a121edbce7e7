/*
 * Adds parcels on the way for whoever is first in the customer list, and nothing if it is empty.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addParcelsOnTheWay } from '../samples/parcelsOnTheWay';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const [customer] = agentCustomersIn(world);
    if (customer) addParcelsOnTheWay(world, customer.customerId);
  },
};
