/** What the customer broke, and what follows from it. */
export interface PolicyNotice {
  violation_id: string;
  /** What was done. */
  action_text: string;
  in_force: boolean;
  rule: string;
  message?: string | null;
  effective_at: string;
  expires_at?: string | null;
  /** The customer's request for a review. */
  appeal?: { status: string; decision_reason?: string | null } | null;
  appeal_allowed: boolean;
}

/** Something that an account may be kept from. */
export interface AccountFeature {
  feature: string;
  label: string;
  /** "AVAILABLE" if the customer may use it. Any other value means that they may not. */
  status: string;
  until?: string | null;
  message?: string | null;
}
