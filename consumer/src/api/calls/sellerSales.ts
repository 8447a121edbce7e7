import type { PayoutSummary } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { get, getLive, post } from '../call';

type Amount = number | string | null;

/** One thing that the customer has sold. */
export interface SellerSale {
  order_line_id: string;
  item: string;
  photo?: string | null;
  parcel_number?: string | null;
  order_number?: string | null;
  item_price?: Amount;
  expected_platform_fee?: Amount;
  locked_platform_fee_percent?: number | null;
  delivery_fee_you_covered?: Amount;
  expected_proceeds?: Amount;
  your_proceeds?: Amount;
  /** An agent fetches it from the seller; otherwise it goes to a pickup point. */
  direct_delivery?: boolean;
  dropoff_station?: { name: string; address?: string | null } | null;
  dropoff_due_at?: string | null;
  /** "OPEN" has yet to be handed over. */
  dropoff_status: string;
  can_mark_direct_ready?: boolean;
  can_confirm_dropoff?: boolean;
  /** When the buyer collected it. */
  collected_at?: string | null;
  settlement?: string | null;
  /** When Marevo will check whether the money can be released. */
  payable_from?: string | null;
  returned_sale_fee_owed?: Amount;
}

export interface SellerEarnings {
  /** All earnings of the account, also those for invitations. */
  available_to_withdraw?: Amount;
  held?: Amount;
  account_payout_in_progress?: Amount;
  account_payout_fees_reserved?: Amount;
  account_paid_total?: Amount;
  expected_before_collection?: Amount;
  expected_pending_count?: number | null;
  sales?: SellerSale[] | null;
}

export const getSellerEarnings = () => get<SellerEarnings>('/consumer/selling/earnings');

/**
 * `pin` is read out by whoever takes the thing: the staff of the pickup point, or the agent. The seller gives the thing
 * away, so an empty answer doesn't count as a success.
 */
export const handOverSale = async (lineId: string, pin: string) =>
  withRecord(post(path`/consumer/selling/sales/${lineId}/dropoff`, { pin }));

/** The thing is packed for the agent who fetches it. */
export const markSaleReady = async (lineId: string) => post(path`/consumer/selling/sales/${lineId}/direct-ready`, {});

/** The customer's money, while an agent acts for them. */
export const getAssistedPayouts = () => getLive<PayoutSummary>('/consumer/selling/assisted-payouts');

export const requestAssistedPayout = (amount: string, idempotencyKey: string) =>
  withRecord(post<PayoutSummary>('/consumer/selling/assisted-payouts/request', { amount, idempotencyKey }));
