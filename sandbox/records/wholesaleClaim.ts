import { stateOf } from '../server/World';

/** A problem that a buyer reported, in the form in which clients read it. */
export interface WholesaleClaim {
  claim_id: string;
  purchase_order_id: string;
  businessId: string;
  status: string;
  outcome: string | null;
  /** The refund of the order to which the claim has led. */
  refund_id: string | null;
  updated_at: string;
  [field: string]: unknown;
}

/** Newest first. */
export const wholesaleClaimsIn = stateOf<WholesaleClaim[]>(() => []);
