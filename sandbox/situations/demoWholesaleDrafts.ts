/*
 * Adds wholesale drafts for Charles Okot, who is found by his exact name; a world without him
 * stays as it is.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addWholesaleDrafts } from '../samples/wholesaleDrafts';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const charles = agentCustomersIn(world).find(({ name }) => name === 'Charles Okot');
    if (charles) addWholesaleDrafts(world, charles.customerId);
  },
};
