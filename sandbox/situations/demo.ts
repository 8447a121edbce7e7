import type { Situation } from '../server/Family';
import { situation as agentWithDevices } from './agentWithDevices';
import { situation as agentWithTwoStepCode } from './agentWithTwoStepCode';
import { situation as anotherAppsAccount } from './anotherAppsAccount';
import { situation as existingEmail } from './existingEmail';
import { situation as newPerson } from './newPerson';

/** Everybody at once: what `npm start` shows. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    for (const { start } of [agentWithDevices, agentWithTwoStepCode, newPerson, existingEmail, anotherAppsAccount]) {
      start(world);
    }
  },
};
