/*
 * Adds the sample order kinds to one customer found by name, and does nothing if there is none.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { addOrderKinds } from '../samples/orderKinds';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const amina = agentCustomersIn(world).find(({ name }) => name === 'Amina Nansubuga');
    if (amina) addOrderKinds(world, amina.customerId);
  },
};
