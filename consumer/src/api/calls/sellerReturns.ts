import { type CardBrand, cardPaymentBody, isCardBrand, type MobileNetwork } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { harmless, withRecord } from '@marevo/ui/writes';
import { get, getLive, post } from '../call';

/** Something that its buyer gives back to the customer who sold it. */
export interface SellerReturn {
  return_case_id: string;
  product_name: string;
  photo?: string | null;
  state: string;
  return_tracking_number?: string | null;
  /** The buyer's reason. */
  reason?: string | null;
  /** The pickup point at which the seller fetches it. */
  origin_name?: string | null;
  origin_address?: string | null;
  collection_deadline_at?: string | null;
  /** Support looks at this older sale first. */
  reconciliation_required?: boolean;
  /** Marevo keeps the thing until support arranges how the seller gets it back. */
  release_required?: boolean;
  fee?: SaleFee | null;
  can_get_collection_pin?: boolean;
  can_relist?: boolean;
}

/** The sale fee that the seller still has to pay after a return. */
export interface SaleFee {
  /** "PAID" or "OUTSTANDING". */
  state: string;
  amount?: number | string | null;
  /** The state of the last payment, such as "PENDING" or "FAILED". */
  payment_status?: string | null;
  provider?: string | null;
}

/** Something that its buyer never fetched. */
export interface UncollectedItem {
  case_id: string;
  product_name: string;
  /** "SELLER_RECEIVED" once the seller has it back. */
  state: string;
  status_text?: string | null;
  origin_pudo?: string | null;
  collect_by?: string | null;
  money_note?: string | null;
  can_get_pin?: boolean;
}

/** Always asks the server: the seller decides by this answer whether to pay again. */
export const getSellerReturns = async () =>
  (await getLive<{ returns?: SellerReturn[] | null }>('/consumer/selling/returns')).returns ?? [];

export const getUncollectedItems = async () =>
  (await get<{ items?: UncollectedItem[] | null }>('/consumer/selling/uncollected')).items ?? [];

const returnPath = (caseId: string) => path`/consumer/selling/returns/${caseId}`;

/** What is known of a payment, and where a card payment goes on. */
export interface FeePayment {
  payment_status?: string | null;
  checkout_url?: string | null;
}

export interface NewFeePayment {
  method: MobileNetwork | CardBrand;
  /** The number that pays by mobile money. */
  msisdn: string;
  /** Stays the same on each try, so that the fee is paid only once. */
  idempotencyKey: string;
}

export const paySaleFee = async (caseId: string, { method, msisdn, idempotencyKey }: NewFeePayment) =>
  withRecord(
    post<FeePayment>(`${returnPath(caseId)}/fee/pay`, {
      ...(isCardBrand(method) ? cardPaymentBody(method) : { provider: method, msisdn }),
      idempotencyKey,
    }),
  );

export const checkSaleFee = async (caseId: string) => getLive<FeePayment>(`${returnPath(caseId)}/fee`);

/** The PIN that the seller tells the staff of the pickup point to get the thing back. */
export const getReturnPin = async (caseId: string) =>
  harmless(withRecord(post<{ return_case_id: string; pin: string }>(`${returnPath(caseId)}/collection-pin`, {})));

export const getUncollectedPin = async (caseId: string) =>
  harmless(
    withRecord(
      post<{ case_id: string; pin: string }>(path`/consumer/selling/uncollected/${caseId}/collection-pin`, {}),
    ),
  );

/** Makes a new listing of the thing. */
export const relistReturn = async (caseId: string) =>
  withRecord(post<{ listing_id: string }>(`${returnPath(caseId)}/relist`, {}));
