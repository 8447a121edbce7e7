/*
 * Runs several situations one after another in the same world. Then it takes one account by its
 * email, drops its failed sign-ins and adds an agent's work. This has to wait for the end of the
 * loop, as the account must exist by then.
 */
import { addAgentWork } from '../samples/agentWork';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { situation as agentWithDevices } from './agentWithDevices';
import { situation as agentWithTwoStepCode } from './agentWithTwoStepCode';
import { situation as anotherAppsAccount } from './anotherAppsAccount';
import { situation as existingEmail } from './existingEmail';
import { situation as masterAgentOfTwoBusinesses } from './masterAgentOfTwoBusinesses';
import { situation as newPerson } from './newPerson';
import { situation as nobodyYet } from './nobodyYet';
import { situation as suspendedAgent } from './suspendedAgent';

const EVERYBODY = [
  agentWithDevices,
  masterAgentOfTwoBusinesses,
  agentWithTwoStepCode,
  newPerson,
  nobodyYet,
  suspendedAgent,
  existingEmail,
  anotherAppsAccount,
];

/** Everybody at once: what `npm start` shows. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    // Each `start` is called without its object, so none of them may use `this`.
    for (const { start } of EVERYBODY) start(world);
    const grace = accountByEmail(world, 'grace.nakato@example.com');
    // `agentWithDevices` adds an event of this type.
    grace.events = grace.events.filter(({ type }) => type !== 'SIGN_IN_FAILED');
    addAgentWork(world, grace);
  },
};
