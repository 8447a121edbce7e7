import type { AssetVertical } from './AssetListing';

/** A sale of a vehicle or property that the customer takes part in, in a list. */
export interface AssetDealSummary {
  deal_id: string;
  vertical: AssetVertical;
  stage: string;
  listing: { title: string };
  agreed_price?: number | string | null;
  payment_state?: string | null;
  settlement_state?: string | null;
  hold_state?: string | null;
  milestones?: { required: boolean; state: string }[];
  dispute_open?: boolean;
  closed_at?: string | null;
  withdrawn_at?: string | null;
  completion_approved_at?: string | null;
}
