/*
 * Gives Ruth Akello's account sixteen rejected applications: each of four kinds with each of four
 * next steps.
 */
import { applicationsIn } from '../records/partnerApplication';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { startApplication } from '../services/partners/startApplication';
import { situation as nobodyYet } from './nobodyYet';

/**
 * One more value here means four more applications, one for each kind.
 */
const NEXT_STEPS = ['RESUBMIT', 'APPEAL', 'APPEAL_UNDER_REVIEW', 'NONE'];

export const situation: Situation = {
  name: 'refused applications',
  start: (world) => {
    // Creates the account that is looked up next.
    nobodyYet.start(world);
    const account = accountByEmail(world, 'ruth.akello@example.com');
    // The list is flat and grouped by kind: four of MERCHANT_COMPANY, one for each next step, then
    // four of RIDER, and so on.
    const refused = ['MERCHANT_COMPANY', 'RIDER', 'PUDO_COMPANY', 'OPERATOR'].flatMap((kind) =>
      NEXT_STEPS.map((nextStep) =>
        startApplication(account, kind, {
          status: 'REJECTED',
          version: 3,
          reviewNote: 'The name on the papers is another one than yours.',
          decision: { reason: { label: 'Names differ' }, message: 'Names differ.', nextStep },
        }),
      ),
    );
    applicationsIn(world).set(account.id, refused);
  },
};
