import { stateOf } from '../server/World';
import { newId } from './newId';
import type { PaymentAttempt } from './orderPayment';

export const COUNTS = ['accepted', 'damaged', 'rejected', 'missing', 'excess'] as const;

/** Goods that a business ordered, with what came of them so far. */
export interface BusinessOrderLine extends Record<(typeof COUNTS)[number], number> {
  id: string;
  name: string;
  quantity: number;
  unit: string;
  price: number;
}

export interface BusinessOrderClaim {
  id: string;
  number: string;
  kind: string;
  quantity: number;
  amount: string;
  status: string;
  refundStatus?: string;
  payoutStatus?: string;
  updatedAt: string;
}

/** A wholesale order of a customer's business. */
export interface BusinessOrder {
  id: string;
  businessId: string;
  supplier: string;
  number: string;
  version: number;
  status: string;
  /** `AT_PUDO`: the goods wait for their buyer at the pickup point. */
  lifecycle: string;
  /** Whether payments move real money or test money. `NONE`: nothing can be done about the order. */
  money: 'LIVE' | 'TEST' | 'NONE';
  lines: BusinessOrderLine[];
  /** Newest first. */
  payments: PaymentAttempt[];
  pin: string;
  collectBy?: string;
  isCounted: boolean;
  receipts: { number: string; at: string }[];
  claims: BusinessOrderClaim[];
  /** Oldest first. */
  updates: { id: string; label: string; at: string }[];
}

export const businessOrdersIn = stateOf<BusinessOrder[]>(() => []);

export const businessOrderLine = (fields: Partial<BusinessOrderLine> = {}): BusinessOrderLine => ({
  id: newId('line'),
  name: 'Super rice 25 kg',
  quantity: 9,
  unit: 'sacks',
  price: 105_000,
  accepted: 0,
  damaged: 0,
  rejected: 0,
  missing: 0,
  excess: 0,
  ...fields,
});

export const businessOrder = (fields: Partial<BusinessOrder> = {}): BusinessOrder => ({
  id: newId('business-order'),
  businessId: 'nansubuga-catering',
  supplier: 'Owino Traders',
  number: 'WPO-2041',
  version: 1,
  status: 'ACCEPTED',
  lifecycle: 'AWAITING_PAYMENT',
  money: 'LIVE',
  lines: [businessOrderLine()],
  payments: [],
  pin: '4826',
  isCounted: false,
  receipts: [],
  claims: [],
  updates: [],
  ...fields,
});
