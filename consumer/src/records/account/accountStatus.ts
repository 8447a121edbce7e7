import type { BadgeTone } from '@marevo/ui';
import type { AccountFeature } from './policyNotices';

/** Whether an account is limited, and what Marevo asks of its owner. */
export interface AccountStatusRecord {
  /** "ACTIVE", "SUSPENDED" or another value. */
  account_state: string;
  /** Sums up a limitation of the whole account. */
  headline?: string | null;
  explanation?: string | null;
  restrictions?: AccountRestriction[] | null;
  verifications?: AccountVerification[] | null;
  features?: AccountFeature[] | null;
}

export interface AccountRestriction {
  restriction_id: string;
  /** What is restricted. */
  message: string;
  required_action_text?: string | null;
  expires_at?: string | null;
  /** When Marevo will look at it, at the latest. */
  review_at?: string | null;
  /** When the customer asked for a review. The id of the support case about it follows. */
  review_requested_at?: string | null;
  review_support_case_id?: string | null;
}

export interface AccountVerification {
  verification_id: string;
  type: string;
  status: string;
  reason: string;
  next_step: string;
  can_submit: boolean;
  attempts_left: number;
}

export const ACCOUNT_VERIFICATION_TYPE_LABEL: Record<string, string | undefined> = {
  BASIC_ACCOUNT: 'Account verification',
  CUSTOMER_IDENTITY: 'Identity verification',
  PAYMENT_PROVIDER: 'Payment verification',
  ENHANCED: 'Additional verification',
};

export const ACCOUNT_VERIFICATION_STATUS_LABEL: Record<string, { label: string; tone: BadgeTone } | undefined> = {
  REQUIRED: { label: 'Needed', tone: 'neutral' },
  PENDING: { label: 'Started', tone: 'neutral' },
  IN_REVIEW: { label: 'In review', tone: 'neutral' },
  VERIFIED: { label: 'Verified', tone: 'success' },
  FAILED: { label: 'Not completed', tone: 'alert' },
  EXPIRED: { label: 'Expired', tone: 'neutral' },
  REVOKED: { label: 'No longer valid', tone: 'alert' },
  NOT_REQUIRED: { label: 'Not needed', tone: 'neutral' },
};
