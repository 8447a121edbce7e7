import { stateOf } from '../server/World';

/** What a business spends only with an approval. */
export interface ProcurementPolicy {
  /** Orders above this amount need an approval. Null if none does. */
  approval_threshold: string | null;
  member_limits: Record<string, string>;
  require_cost_centre: boolean;
  /** The spending groups, on one of which an order is booked. */
  cost_centres: string[];
  /** Null before the first change. */
  updated_at: string | null;
}

export const NO_POLICY: ProcurementPolicy = {
  approval_threshold: null,
  member_limits: {},
  require_cost_centre: false,
  cost_centres: [],
  updated_at: null,
};

/** By business. */
export const procurementPoliciesIn = stateOf<Map<string, ProcurementPolicy>>(() => new Map());
