/*
 * Starts a world with one admitted agent whose account has `twoStep` on, under a name and an email
 * of its own.
 */
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'agent with two-step code',
  start: (world) => {
    const person = { fullName: 'Joseph Okello', email: 'joseph.okello@example.com', twoStep: true };
    admitAgent(world, addPerson(world, 'An agent with a two-step code', person));
  },
};
