/** An amount in UGX; absent means none. */
export type Reward = number | string | null;

/** Somebody who came by an invitation. */
export interface Referral {
  referral_id: string;
  /** "CUSTOMER", "MERCHANT", "RIDER" or "PUDO_PARTNER". */
  referred_type: string;
  /** "UNDER_REVIEW" while it is checked. */
  review_status?: string | null;
  /** "INVITED", "SIGNED_UP", "ACTIVE", "EXPIRED" or "REJECTED". */
  status: string;
  earned?: Reward;
  pendingQualification?: Reward;
  window_ends_at?: string | null;
}

export interface ReferralEarnings {
  earned?: Reward;
  paid?: Reward;
  /** Not yet withdrawn. */
  pending?: Reward;
  /** Earned once the waiting period of an order is over. */
  pendingQualification?: Reward;
  /** Taken back after refunds. */
  reversed?: Reward;
  referrals: Referral[];
}
