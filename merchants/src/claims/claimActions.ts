import { holds } from '@marevo/ui/writes';
import { escalateClaim, respondClaim, withdrawClaim } from '../api/calls/claims';
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { type ClaimSide, claimOpen, hasAmount } from './claimState';

/** What one side can do about a problem. Each takes a second tap. */
export interface ClaimAction {
  name: 'accept' | 'dispute' | 'escalate' | 'withdraw';
  label: string;
  question: string;
  /** The user must give a reason, to the other side or to Marevo. */
  needsReason: boolean;
  send: (claimId: string, reason: string, expected_updated_at: string) => Promise<unknown>;
  /**
   * Whether the problem shows that the action was done, for when its answer was lost. 'unknown' if somebody else may
   * have done it.
   */
  isDone: (claim: WholesaleClaim, reason: string) => boolean | 'unknown';
}

const accept = (claim: WholesaleClaim): ClaimAction => ({
  name: 'accept',
  ...(hasAmount(claim)
    ? {
        label: 'Accept problem',
        question: 'Accept this problem and ask Marevo to review the refund? Money is not sent now.',
      }
    : { label: 'Close without refund', question: 'Close this problem without a refund?' }),
  needsReason: false,
  send: (id, response, expected_updated_at) => respondClaim(id, { decision: 'ACCEPT', response, expected_updated_at }),
  isDone: (claim) => !claimOpen(claim) && claim.status !== 'WITHDRAWN',
});

const DISPUTE: ClaimAction = {
  name: 'dispute',
  label: 'I disagree',
  question: 'Tell the buyer why you disagree.',
  needsReason: true,
  send: (id, response, expected_updated_at) => respondClaim(id, { decision: 'DISPUTE', response, expected_updated_at }),
  isDone: (claim, response) =>
    claim.status === 'SUPPLIER_DISPUTED' &&
    holds(claim, { response }, { response: ({ supplier_response }) => supplier_response }),
};

const ESCALATE: ClaimAction = {
  name: 'escalate',
  label: 'Ask Marevo for help',
  question: 'Ask Marevo to review this problem.',
  needsReason: true,
  send: (id, note, expected_updated_at) => escalateClaim(id, { note, expected_updated_at }),
  // The problem doesn't show the note for Marevo, so somebody else may have asked.
  isDone: ({ status }) => (status === 'ESCALATED' ? 'unknown' : false),
};

const WITHDRAW: ClaimAction = {
  name: 'withdraw',
  label: 'Withdraw report',
  question: 'Withdraw this report? It will close without a new refund.',
  needsReason: false,
  send: (id, _, expected_updated_at) => withdrawClaim(id, expected_updated_at),
  isDone: ({ status }) => status === 'WITHDRAWN',
};

export function claimActions(claim: WholesaleClaim, side: ClaimSide): ClaimAction[] {
  if (!claimOpen(claim)) return [];
  if (side === 'SELLER') return claim.status === 'OPEN' ? [accept(claim), DISPUTE] : [];
  return claim.status === 'ESCALATED' ? [WITHDRAW] : [ESCALATE, WITHDRAW];
}
