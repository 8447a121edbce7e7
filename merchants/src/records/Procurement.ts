import type { MoneyString } from './MoneyString';

/** An order for which a member of the business has asked for approval. */
export interface ProcurementApproval {
  purchase_order_id: string;
  wholesaler: string;
  total: MoneyString | null;
  po_number: string;
  /** The member at the device asked. */
  mine: boolean;
  /** "PENDING", "APPROVED", "REJECTED" or another decision. */
  status: string;
}

/** What a business may spend only with an approval. */
export interface ProcurementPolicy {
  /** Null: no general limit. */
  approval_threshold: MoneyString | null;
  /** The limits of single members. */
  member_limits?: Record<string, MoneyString> | null;
  require_cost_centre: boolean;
  /** Sent back with each change; null before the first. */
  updated_at: string | null;
}

export interface SpendingPolicy {
  policy: ProcurementPolicy;
  /** The server lets this member change it. */
  can_edit: boolean;
}

/** An order whose goods wait to be counted. */
export interface ReceivingRow {
  purchase_order_id: string;
  wholesaler: string;
  po_number: string;
  /** Counted lines that are not in the buyer's stock yet. */
  unbooked_lines?: number | null;
  open_claims?: number | null;
}

export interface ReceivingQueue {
  awaiting: ReceivingRow[];
  partial: ReceivingRow[];
  issues: ReceivingRow[];
}

/** A code with which somebody at a pickup point can buy for the business, once. */
export interface CounterAuthorization {
  code: string;
  expiresAt: string;
}
