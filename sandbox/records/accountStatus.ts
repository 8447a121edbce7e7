/*
 * Describes how far a customer's account is limited, and keeps one such status per customer in
 * each world. Three builders make a status, a restriction and a verification from defaults, which
 * callers override field by field. The restrictions and verifications are made separately and
 * passed to the status in its lists.
 */
import { stateOf } from '../server/World';
import { newId } from './newId';

/** Whether a customer's account is limited, in the form in which clients read it. */
export interface AccountStatus {
  account_state: string;
  headline: string | null;
  explanation: string | null;
  /**
   * Empty for an account without limits, as is verifications; the lists are never null.
   */
  restrictions: AccountRestriction[];
  verifications: AccountVerification[];
  features: { feature: string; label: string; status: string; until?: string; message?: string }[];
}

interface AccountRestriction {
  restriction_id: string;
  message: string;
  required_action_text: string | null;
  expires_at: string | null;
  review_at: string | null;
  review_requested_at: string | null;
  review_support_case_id: string | null;
}

interface AccountVerification {
  verification_id: string;
  type: string;
  status: string;
  reason: string;
  next_step: string;
  can_submit: boolean;
  attempts_left: number;
}

/** By customer. */
export const accountStatusIn = stateOf(() => new Map<string, AccountStatus>());

/**
 * An account in good standing, unless fields say otherwise. Fields replace whole values and are
 * not merged: a features list with one entry drops both defaults. Changing account_state alone
 * leaves the lists as they are, so a limited account needs its restrictions passed too.
 */
export const accountStatus = (fields: Partial<AccountStatus> = {}): AccountStatus => ({
  account_state: 'ACTIVE',
  headline: null,
  explanation: null,
  restrictions: [],
  verifications: [],
  features: [
    { feature: 'ORDERS', label: 'Orders', status: 'AVAILABLE' },
    { feature: 'REVIEWS', label: 'Reviews', status: 'AVAILABLE' },
  ],
  ...fields,
});

/**
 * A restriction without an end and without a review asked for. The default texts belong together,
 * so a new message usually needs its own required_action_text, or null if nothing can be done.
 */
export const accountRestriction = (fields: Partial<AccountRestriction> = {}): AccountRestriction => ({
  restriction_id: newId('restriction'),
  message: 'You cannot sell second-hand things.',
  required_action_text: 'Bring the phone that you sold to Ntinda Pickup Point.',
  expires_at: null,
  review_at: null,
  review_requested_at: null,
  review_support_case_id: null,
  ...fields,
});

/**
 * A verification that the customer still has to hand in, with three attempts left. status,
 * can_submit and attempts_left are independent fields here: a caller who sets one has to keep the
 * others in step.
 */
export const accountVerification = (fields: Partial<AccountVerification> = {}): AccountVerification => ({
  verification_id: newId('verification'),
  type: 'CUSTOMER_IDENTITY',
  status: 'REQUIRED',
  reason: 'You want to sell things worth more than UGX 1,000,000.',
  next_step: 'Have your national ID at hand. It takes five minutes.',
  can_submit: true,
  attempts_left: 3,
  ...fields,
});
