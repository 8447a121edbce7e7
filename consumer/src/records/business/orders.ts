import type { OfBusiness } from './marketplace';

/** An amount as decimal text. */
type MoneyText = string;

export interface BusinessOrderRow {
  id: string;
  supplier: string;
  number: string;
  status: string;
  amount: MoneyText;
  paid: boolean;
}

export interface BusinessOrderLine {
  id: string;
  name: string;
  quantity: number;
  unit: string;
  total: MoneyText;
}

export interface BusinessOrderPayment {
  message: string;
  canPay: boolean;
  canCheck: boolean;
  canResumeCard: boolean;
  cardAvailable: boolean;
  /** The networks with which it can be paid by mobile money. */
  providers: string[];
  records: { reference: string; text: string }[];
}

/** What became of the goods of one line, as counted so far. */
export type ReceivingCounts = Record<'accepted' | 'damaged' | 'rejected' | 'missing' | 'excess', number>;

export interface BusinessReceiptLine extends ReceivingCounts {
  /** The id of the line in the order. */
  id: string;
  name: string;
  quantity: number;
  unit: string;
  /** How many pieces still have to be counted. */
  outstanding: number;
}

export interface BusinessOrderClaim {
  id: string;
  number: string;
  /** What went wrong. */
  kind: string;
  quantity: number;
  amount: MoneyText;
  status: string;
  refundStatus?: string | null;
  payoutStatus?: string | null;
  canEscalate: boolean;
  canWithdraw: boolean;
  /** Is sent back with each change, exactly as it came. */
  updatedAt: string;
}

export interface BusinessOrder extends OfBusiness {
  id: string;
  supplier: string;
  number: string;
  label: string;
  /** Is sent back with a payment, exactly as it came. */
  version: number | string;
  /** Empty until the order has a price. */
  total?: MoneyText | null;
  paid: boolean;
  destination: { label: string; address?: string | null } | null;
  lines: BusinessOrderLine[];
  payment: BusinessOrderPayment | null;
  pickup: { state: string; allowed: boolean; deadline?: string | null } | null;
  lifecycle: string;
  /** The number that the collection point asks for. */
  orderNumber?: string | null;
  updates: { id: string; label: string; at: string }[];
  /** If true, payments move no real money. */
  testActions: boolean;
  liveActions: boolean;
  canPin: boolean;
  receipt: {
    status: string;
    canReceive: boolean;
    canClose: boolean;
    lines: BusinessReceiptLine[];
    receipts: { number: string; at: string }[];
  };
  claims: BusinessOrderClaim[];
}

export interface BusinessReceivingCount {
  /** Stays the same on each try, so that the goods are counted only once. */
  idempotency_key: string;
  lines: ({ po_line_id: string; expected_outstanding: number } & ReceivingCounts)[];
}
