/*
 * Creates an account for Moses Ssemakula and has addMasterWork fill it with work. The situation
 * with money in every state starts from here.
 */
import { addPerson } from '../samples/addPerson';
import { addMasterWork } from '../samples/masterWork';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'master agent of two businesses',
  start: (world) => {
    const person = { fullName: 'Moses Ssemakula', email: 'moses.ssemakula@example.com' };
    addMasterWork(world, addPerson(world, 'A master agent of two businesses', person));
  },
};
