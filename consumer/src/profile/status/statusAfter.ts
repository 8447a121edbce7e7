import { serverNow } from '@marevo/ui';
import type { AccountRestriction, AccountStatusRecord, AccountVerification } from '../../records/account/accountStatus';

// Shows at once what the customer has done: the read that follows may fail, and they would do it again.

export const afterReviewRequest = (status: AccountStatusRecord, asked: AccountRestriction): AccountStatusRecord => ({
  ...status,
  restrictions: status.restrictions?.map((one) =>
    one.restriction_id === asked.restriction_id && !one.review_requested_at
      ? { ...one, review_requested_at: new Date(serverNow()).toISOString() }
      : one,
  ),
});

export const afterStart = (status: AccountStatusRecord, started: AccountVerification): AccountStatusRecord => ({
  ...status,
  verifications: status.verifications?.map((one) =>
    one.verification_id === started.verification_id && !hasMoved(one, started)
      ? { ...one, status: 'PENDING', can_submit: false }
      : one,
  ),
});

/** Whether the server shows that a verification was started since. */
export const hasMoved = (now: AccountVerification, before: AccountVerification): boolean =>
  now.status !== before.status || now.attempts_left < before.attempts_left;
