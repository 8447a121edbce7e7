import type { ReturnCaseState } from './returnStateLabels';

interface Figure {
  label: string;
  amount: string;
}

/** How to pack what goes back. */
export interface ReturnPackaging {
  instructions?: readonly string[] | null;
  /** The pieces that must go back too. */
  required_components?: readonly string[] | null;
}

/** The return delivery and who pays for it. */
export interface ReturnCost {
  fee: string;
  responsibility: string;
  text: string;
  /** How much of it the customer pays. Only in a preview. */
  customer_part?: string;
}

export interface RefundBreakdown {
  components: { component: string; label: string; original: string; refund: string; treatment: string }[];
  deductions: Figure[];
  non_refundable_total: string;
  for_information: Figure[];
  estimated_refund: string;
  note: string;
}

export interface ReturnEstimate {
  /** "DONE" once the return has been decided. */
  status: string;
  completion_earliest?: string | null;
  completion_latest?: string | null;
  stages: { label: string; done: boolean }[];
  refund_timing: string;
}

/** What a return would mean, before it is requested. */
export interface ReturnPreview {
  can_request: boolean;
  /** Why a return can't be requested. */
  blocked?: string | null;
  decision: {
    conditions: readonly string[];
    packaging: ReturnPackaging;
    cost: ReturnCost;
    evidence_required: boolean;
  };
  refund: RefundBreakdown;
  estimate?: ReturnEstimate | null;
}

/** One return of an item. Only the server moves it on. */
export interface ReturnCase {
  return_case_id: string;
  state: ReturnCaseState | (string & {});
  /** Whether the item was bought from a person. */
  personal_sale?: boolean;
  quantity: number;
  money_state?: string | null;
  refund_payout_status?: string | null;
  refund_amount: string;
  /** The return point, until the item was handed over there. */
  destination?: { name: string; address: string } | null;
  handover_deadline_at?: string | null;
  evidence?: { kind: string }[] | null;
  packaging?: ReturnPackaging | null;
  operations_decision_reason?: string | null;
  merchant_decision_reason?: string | null;
  available_choices?: string[] | null;
  /** Where the customer collects an item that comes back. */
  second_point?: { name: string } | null;
  collection_pin_issued?: boolean;
  auto_refund_at?: string | null;
  return_tracking_number?: string | null;
  declared_condition?: string | null;
  inspected_condition?: string | null;
  return_cost?: ReturnCost | null;
  estimate?: { current: ReturnEstimate; original: ReturnEstimate; later_than_first_estimated: boolean } | null;
  refund_calculation?: RefundBreakdown | null;
}

/** A bought item as the returns service sees it. */
export interface ReturnableItem {
  order_line_item_id: string;
  product_name: string;
  quantity: number;
  can_request: boolean;
  /** True if it was bought from a person. The short form is enough then. */
  reason_optional?: boolean;
  return?: ReturnCase | null;
  return_policy?: { disclosure: string } | null;
  can_report_issue?: boolean;
  blocked_reason?: string | null;
  can_accept_equipment?: boolean;
  return_deadline_at?: string | null;
  return_point?: { name: string; address: string } | null;
  handover_hours?: number | null;
  estimated_refund_amount?: string | null;
}
