/*
 * Creates Daniel Opio's account and admits him as an agent with the status SUSPENDED from the
 * start.
 */
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'suspended agent',
  start: (world) => {
    const person = { fullName: 'Daniel Opio', email: 'daniel.opio@example.com' };
    admitAgent(world, addPerson(world, 'A suspended agent', person), { status: 'SUSPENDED' });
  },
};
