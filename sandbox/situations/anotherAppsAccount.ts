/*
 * Adds a person whose one given actor is a customer, and does not call `admitAgent` as the agent
 * situations do.
 */
import { newId } from '../records/newId';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: "another app's account",
  start: (world) => {
    addPerson(world, 'A customer, not an agent', {
      fullName: 'Aisha Nalubega',
      email: 'aisha.nalubega@example.com',
      actors: [{ type: 'CUSTOMER', id: newId('customer') }],
    });
  },
};
