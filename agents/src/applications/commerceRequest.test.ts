/*
 * Pairs an application with a membership status and compares the whole answer of commerceRequest,
 * be it a verdict or a button to send a request.
 */
import type { AgentApplication } from '../standing/AgentMe';
import { commerceRequest } from './commerceRequest';

const application = (status: string, fields: Partial<AgentApplication> = {}): AgentApplication => ({
  workspace: 'COMMERCE',
  status,
  details: {},
  version: 1,
  ...fields,
});

const ASK_SUPPORT =
  'Contact Marevo Support. To ask why, open the Marevo app for customers: "More", then "Help & support cases".';

// A suspended or revoked membership outweighs the request, but ACTIVE alone opens nothing: with
// REJECTED the button stays. APPROVED with ENDED does not count as active and, not being an open
// request, ends in the refusal.
it.each([
  [undefined, 'SUSPENDED', { verdict: `Your Agent account is suspended. ${ASK_SUPPORT}` }],
  [application('RETURNED'), 'REVOKED', { verdict: 'Your Agent access has been revoked.' }],
  [application('SUBMITTED'), undefined, { verdict: 'Waiting for approval', waiting: true }],
  [application('APPROVED'), 'ACTIVE', { verdict: 'You are a Marevo Agent now.', mayBegin: true }],
  [application('APPROVED'), 'ENDED', { verdict: `Agent access is not available. ${ASK_SUPPORT}` }],
  [application('EXPIRED'), undefined, { verdict: `Agent access is not available. ${ASK_SUPPORT}` }],
  [undefined, undefined, { button: 'Request approval', needsResponse: false }],
  [
    application('RETURNED', { details: { invitationCode: 'NAKATO24' } }),
    undefined,
    {
      button: 'Resubmit request',
      note: 'More information required.',
      needsResponse: true,
      invitationCode: 'NAKATO24',
    },
  ],
  [
    application('REJECTED', { review_note: 'Try again in May.' }),
    'ACTIVE',
    { button: 'Request approval again', note: 'Try again in May.', needsResponse: false },
  ],
])('%j of a member who is %s', (request, membership, expected) => {
  // toEqual passes over keys that are undefined, so the row with a bare button need not list note
  // and invitationCode.
  expect(commerceRequest(request, membership)).toEqual(expected);
});
