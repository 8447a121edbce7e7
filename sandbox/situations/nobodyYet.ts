/*
 * Creates Ruth Akello's account and stops there; situations that build on this one find her by
 * e-mail.
 */
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'nobody yet',
  start: (world) => {
    const person = { fullName: 'Ruth Akello', email: 'ruth.akello@example.com' };
    addPerson(world, 'Has an account and no workspace yet', person);
  },
};
