export type MissionStatus = 'ACTIVE' | 'PAUSED' | 'DONE' | 'ARCHIVED';

export interface MissionCandidate {
  merchant_product_id: string;
  state: string;
}

/** What the customer is shopping for. */
export interface Mission {
  mission_id: string;
  title: string;
  /** A `MissionStatus`, or one that this app doesn't know yet. */
  status: string;
  notes?: string | null;
  brief: { intent_text: string; budget_max?: number | null; fulfillment?: string | null; constraints: string[] };
  candidates: MissionCandidate[];
}

export interface PlanItem {
  item_id: string;
  quantity: number;
  name: string;
  target_purchase_date?: string | null;
  /** "PENDING", "PURCHASED" or "SKIPPED". */
  status: string;
  estimated_cost: number | null;
}

export interface MissionPlan {
  budget_max: number | null;
  target_date: string | null;
  estimated_total: number | null;
  items?: PlanItem[] | null;
}

/** What a plan costs at today's prices, against its budget. */
export interface MissionBudgetCheck {
  estimated_total: number;
  budget: number;
  delta: number;
  over_budget: boolean;
  currency: string;
  unpriced_count: number;
  lower_cost_alternatives: unknown[];
}
