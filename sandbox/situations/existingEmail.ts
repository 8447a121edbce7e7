/*
 * Adds a person with an e-mail address and null for Google, then admits the account that comes
 * back as an agent.
 */
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'existing e-mail',
  start: (world) => {
    const person = { fullName: 'Peter Mugisha', email: 'peter.mugisha@example.com', google: null };
    admitAgent(world, addPerson(world, 'Has an account without Google', person));
  },
};
