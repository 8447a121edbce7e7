import type { TradeUnit } from '@marevo/ui/trade';
import type { MoneyString } from './MoneyString';

/** A reported problem with a purchase order. */
export interface WholesaleClaim {
  claim_id: string;
  purchase_order_id: string;
  po_number: string;
  kind: string;
  /** "OPEN", "SUPPLIER_DISPUTED", "ESCALATED", "WITHDRAWN" or the word for a closed one. */
  status: string;
  outcome: string | null;
  refund_id: string | null;
  refund_status: string | null;
  payout_status: string | null;
  amount_claimed: MoneyString | null;
  payout_amount: MoneyString | null;
  quantity: number;
  trade_unit: TradeUnit | null;
  product_name: string | null;
  photo_url: string | null;
  /** The names of the two parties. */
  wholesaler: string;
  buyer: string;
  reason: string;
  supplier_response: string | null;
  resolution_note: string | null;
  /** Each action names the time on screen, and the server refuses an older one. */
  updated_at: string;
}
