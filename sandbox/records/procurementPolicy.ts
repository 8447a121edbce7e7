import { stateOf } from '../server/World';

/** What a business spends only with an approval. */
export interface ProcurementPolicy {
  /** Orders above this amount need one; null: none does. */
  approval_threshold: string | null;
  updated_at: string;
}

/** By business. */
export const procurementPoliciesIn = stateOf<Map<string, ProcurementPolicy>>(() => new Map());
