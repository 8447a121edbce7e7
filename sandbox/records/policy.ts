/*
 * Keeps, for each world, the notices about broken rules and the terms that customers accepted
 * last, both in maps by customer. A customer has a list of notices but a single accepted version,
 * so setting a newer one replaces it. The texts of the terms are constants that all worlds share.
 */
import { stateOf } from '../server/World';
import { newId } from './newId';

/** What a customer broke, and what follows from it, in the form in which clients read it. */
export interface PolicyNotice {
  violation_id: string;
  action_text: string;
  in_force: boolean;
  rule: string;
  message: string;
  effective_at: string;
  expires_at: string | null;
  /**
   * Null by default while appeal_allowed starts as true: neither is worked out from the other
   * here.
   */
  appeal: { status: string; decision_reason: string | null } | null;
  appeal_allowed: boolean;
}

/** By customer. */
export const policyNoticesIn = stateOf(() => new Map<string, PolicyNotice[]>());

/**
 * The start date has no default, so the type makes each caller pass it. The given fields are
 * spread last and win over the defaults.
 */
export const policyNotice = (fields: Pick<PolicyNotice, 'effective_at'> & Partial<PolicyNotice>): PolicyNotice => ({
  violation_id: newId('notice'),
  action_text: 'You cannot write reviews',
  in_force: true,
  rule: 'Honest reviews',
  message: 'Two reviews were about things that you had not bought.',
  expires_at: null,
  appeal: null,
  appeal_allowed: true,
  ...fields,
});

/** The versions of the terms, newest first. */
export const TERMS = [
  {
    terms_version_id: 'terms-3',
    version: '3.0',
    effective_at: '2026-06-01T06:00:00.000Z',
    title: 'Marevo Terms for Customers',
    summary: 'New: what happens to parcels that nobody collects.',
    content:
      'You buy from the shops on Marevo, and Marevo delivers. Pay only inside the app.\n\nA parcel at a pickup point waits for seven days. Then it goes back to the shop, and you get your money without the delivery fee.',
  },
  {
    terms_version_id: 'terms-2',
    version: '2.0',
    effective_at: '2025-02-01T06:00:00.000Z',
    title: 'Marevo Terms for Customers',
    summary: null,
    content: 'You buy from the shops on Marevo, and Marevo delivers. Pay only inside the app.',
  },
];

/** The version that each customer accepted last. */
export const acceptedTermsIn = stateOf(() => new Map<string, { version: string; accepted_at: string }>());
