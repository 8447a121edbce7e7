/*
 * Gives Ruth Akello's account applications that came back for more information, with a note, a
 * question about the payout and a rejected document.
 */
import { addApplications } from '../samples/partnerWork';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { situation as nobodyYet } from './nobodyYet';

const NOTE = 'The photo of your trading licence is too dark to read. Please take it again by daylight.';

export const situation: Situation = {
  name: 'returned applications',
  start: (world) => {
    // Creates the account that the lookup by e-mail needs.
    nobodyYet.start(world);
    // A function and not an object: each call builds its own questions and documents, so
    // applications don't share them.
    addApplications(world, accountByEmail(world, 'ruth.akello@example.com'), () => ({
      status: 'MORE_INFORMATION_REQUIRED',
      reviewNote: NOTE,
      questions: { payout: 'Is this number registered in your own name?' },
      documents: [
        {
          documentId: 'document-1',
          kind: 'TRADING_LICENCE',
          label: 'Trading licence',
          reviewStatus: 'REJECTED',
          reviewReason: 'Too dark to read.',
        },
      ],
    }));
  },
};
