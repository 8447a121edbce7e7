import type { OfBusiness } from './marketplace';

/** An amount as decimal text. */
type MoneyText = string;

/** A record's version, as the server gives it. */
type Version = number | string;

/** Something the business has saved, on which a request can be based. */
export interface BuyingSource {
  kind: string;
  id: string;
  label: string;
}

/** What may be spent in a month for one scope. */
export interface BuyingBudget {
  scope: string;
  limit: MoneyText;
  /** How much of it approved requests have used. */
  reserved: MoneyText;
  version: Version;
}

interface SavedGoodsLine {
  sellerName?: string | null;
  title: string;
  quantity: number;
  unit?: string | null;
  unitsPerTradeUnit?: number | null;
  unitPrice?: MoneyText | null;
}

/** The goods and prices as they were when the request was made. */
export interface BuyingSourceSnapshot {
  title?: string | null;
  name?: string | null;
  number?: string | null;
  goodsTotal?: MoneyText | null;
  expiresAt?: string | null;
  lines?: SavedGoodsLine[] | null;
}

export interface BuyingDeliveryPlan {
  destination: { label: string; address?: string | null };
  /** "WHOLESALER_FREE_DELIVERY", or another way of delivery. */
  mode: string;
  /** The price of the goods and their delivery. */
  total: MoneyText;
}

export interface BuyingRequest {
  id: string;
  version: Version;
  title: string;
  /** The most that may be spent, with delivery. */
  amount: number;
  /** "MANUAL" if the request only describes what is wanted. */
  sourceKind: string;
  sourceId?: string | null;
  sourceSnapshot?: BuyingSourceSnapshot | null;
  status: string;
  /** Whether the reader has made the request. */
  own: boolean;
  requester?: string | null;
  canAuthorize: boolean;
  canReject: boolean;
  canCancel: boolean;
  canCheckGoods: boolean;
  deliveryPlan?: BuyingDeliveryPlan | null;
  /** Whether it can be sent to the supplier once it is approved. */
  transactionEnabled: boolean;
}

export interface BuyingOverview extends OfBusiness {
  canRequest: boolean;
  canSeeBudget: boolean;
  canSetRules: boolean;
  /** Up to this amount, staff approve their own requests. Null if they never do. */
  selfLimit: number | null;
  policyVersion: Version;
  month: string;
  sources: BuyingSource[];
  scopes: { key: string; label: string }[];
  budgets: BuyingBudget[];
  /** Only the newest requests. */
  requests: BuyingRequest[];
}

export interface NewBuyingRequest {
  title: string;
  amount: number;
  sourceKind: string;
  sourceId: string | null;
}

export type BuyingDecision = 'AUTHORIZE' | 'REJECT' | 'CANCEL';

/** What the goods of a request cost now. This check orders nothing. */
export interface BuyingGoodsCheck extends OfBusiness {
  id: string;
  orderCreated: boolean;
  goodsTotal: MoneyText;
  remainingForDelivery: MoneyText;
}
