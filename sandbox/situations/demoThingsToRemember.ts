/*
 * Finds the customer by name, so she must be in the world before this runs; otherwise nothing is
 * added.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addThingsToRemember } from '../samples/thingsToRemember';
import type { Situation } from '../server/Family';

/** The first customer has plans. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const amina = agentCustomersIn(world).find(({ name }) => name === 'Amina Nansubuga');
    if (amina) addThingsToRemember(world, amina.customerId);
  },
};
