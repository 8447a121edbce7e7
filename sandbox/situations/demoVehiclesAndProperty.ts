/*
 * Gives asset activity to the first agent customer in the demo world, and does nothing if there is
 * none.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addAssetActivity } from '../samples/assetActivity';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const [customer] = agentCustomersIn(world);
    if (customer) addAssetActivity(world, customer.customerId);
  },
};
