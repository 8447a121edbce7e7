import type { AssetVertical } from './AssetListing';

/** A sale of a vehicle or property that the customer takes part in, in a list. */
export interface AssetDealSummary extends AssetDealMoney {
  deal_id: string;
  vertical: AssetVertical;
  stage: string;
  listing: { title: string };
  agreed_price?: number | string | null;
  hold_state?: string | null;
  milestones?: { required: boolean; state: string }[] | null;
}

/** How far the money and the sale have come. Each time is missing until it has happened. */
export interface AssetDealMoney {
  payment_state?: string | null;
  settlement_state?: string | null;
  dispute_open?: boolean;
  withdrawn_at?: string | null;
  closed_at?: string | null;
  completion_approved_at?: string | null;
}

/** Nothing is paid to the seller any more: somebody has withdrawn, or the buyer's money came back. */
export const isCalledOff = ({ withdrawn_at, payment_state, settlement_state }: AssetDealMoney): boolean =>
  !!withdrawn_at || payment_state === 'REFUNDED' || settlement_state === 'REFUNDED';

/** A check on the way to the end of a deal. */
export interface AssetDealStep {
  code: string;
  required: boolean;
  /** "PENDING", "EVIDENCE_SUBMITTED", "ACCEPTED", "REJECTED" or "WAIVED". */
  state: string;
  note?: string | null;
}

/** Money that Marevo sent on, or tried to. */
export interface AssetMoneyMove {
  /** "SELLER_PAYOUT", "BUYER_REFUND" or another. */
  purpose: string;
  /** "SUCCEEDED", or how far it has come. */
  state: string;
  amount: string;
  currency: string;
  completed_at?: string | null;
}

export interface AssetDealDetail {
  deal: AssetDealMoney & { vertical: AssetVertical; version: number | string; moneyMoves?: AssetMoneyMove[] | null };
  /** "BUYER" sees the buyer's side of the deal. All others see the seller's. */
  role?: string | null;
  allocation?: { commission: string; sellerEntitlement: string; commissionPercent: number | string } | null;
  steps?: AssetDealStep[] | null;
}

export interface AssetDealPayment {
  id: string;
  /** "MTN", "AIRTEL" or "CARD". */
  rail: string;
  state: string;
  /** The page for paying by card. It is missing in lists: only a payment that is read by itself has it. */
  checkoutUrl?: string | null;
}

/** What may be done with a deal now. */
export interface AssetDealRecord {
  version: number | string;
  closed: boolean;
  dispute: boolean;
  canPay: boolean;
  canConfirmReceipt: boolean;
  legacyPolicy?: boolean;
  /** Missing if no payment was ever begun. */
  latestPayment?: AssetDealPayment | null;
  releaseAt?: string | null;
  refundMoves?: { id: string; state: string; amount: string }[] | null;
}

export interface AssetDealCheckout {
  title: string;
  agreedPrice: string;
  currency: string;
  paymentState: string;
  settlementState: string;
  /** Missing if the deal can't be paid in the app. */
  payInApp?: { methods: string[] } | null;
  /** The deal itself, under the name of its marketplace. */
  motor?: AssetDealRecord | null;
  property?: AssetDealRecord | null;
}
