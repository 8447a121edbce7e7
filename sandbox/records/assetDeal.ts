import { stateOf } from '../server/World';
import { newId } from './newId';

/** Something that must be shown or done before the seller gets the money, in the form in which clients read it. */
export interface AssetDealStep {
  code: string;
  required: boolean;
  state: 'PENDING' | 'EVIDENCE_SUBMITTED' | 'ACCEPTED' | 'REJECTED' | 'WAIVED';
  note?: string;
}

export interface AssetDealPayment {
  id: string;
  /** "MTN", "AIRTEL" or "CARD". */
  rail: string;
  state: string;
  /** The key of the buyer's request: if it is sent again, it is the same payment. */
  key: string;
}

/** Money that went to the seller or back to the buyer, in the form in which clients read it. */
export interface AssetMoneyMove {
  id: string;
  purpose: 'SELLER_PAYOUT' | 'BUYER_REFUND';
  state: string;
  amount: string;
  currency: string;
  completed_at: string | null;
}

/** A sale of a vehicle or property, from the agreed price to the seller's money. */
export interface AssetDeal {
  id: string;
  listingId: string;
  buyerId: string;
  /** In digits. */
  agreedPrice: string;
  currency: string;
  /** Rises with each change. */
  version: number;
  paymentState: string;
  settlementState: string;
  steps: AssetDealStep[];
  /** Newest first. */
  payments: AssetDealPayment[];
  moves: AssetMoneyMove[];
  disputeOpen: boolean;
  completionApprovedAt: string | null;
  releaseAt: string | null;
  closedAt: string | null;
  withdrawnAt: string | null;
  /** The sale began under older rules for paying the seller. */
  legacyPolicy: boolean;
}

/** Newest first. */
export const assetDealsIn = stateOf<AssetDeal[]>(() => []);

export const assetDeal = (
  fields: Pick<AssetDeal, 'listingId' | 'buyerId' | 'agreedPrice' | 'currency' | 'steps'> & Partial<AssetDeal>,
): AssetDeal => ({
  id: newId('deal'),
  version: 1,
  paymentState: 'CREATED',
  settlementState: 'NOT_ELIGIBLE',
  payments: [],
  moves: [],
  disputeOpen: false,
  completionApprovedAt: null,
  releaseAt: null,
  closedAt: null,
  withdrawnAt: null,
  legacyPolicy: false,
  ...fields,
});
