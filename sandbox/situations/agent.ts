/*
 * Starts a world with one admitted agent, who has the sample person's default details.
 */
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

export const situation: Situation = {
  name: 'agent',
  start: (world) => {
    admitAgent(world, addPerson(world, 'An agent'));
  },
};
