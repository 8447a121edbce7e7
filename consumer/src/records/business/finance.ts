import type { OfBusiness } from './marketplace';

/** An amount as decimal text; null until there is one. */
export type RecordedMoney = string | null;

/** What has been recorded about the money of a business in one month. */
export interface BusinessFinanceReport extends OfBusiness {
  /** Such as "2026-12". */
  month: string;
  totals: {
    recordedCollections: RecordedMoney;
    completedPayouts: RecordedMoney;
    net: RecordedMoney;
    reserved: RecordedMoney;
    /** How many orders need a check. */
    needsCheck: number;
  };
  budgets: BusinessBudget[];
  suppliers: MoneyByName[];
  departments: MoneyByName[];
  projects: MoneyByName[];
  orders: FinanceOrder[];
  requests: BuyingRecord[];
  quotes: PriceRecord[];
  /** Only for members who may see the history. */
  audit?: ActivityRecord[] | null;
}

export interface BusinessBudget {
  scope: string;
  label: string;
  limit: RecordedMoney;
  reserved: RecordedMoney;
  remaining: RecordedMoney;
}

/** The money of one supplier, department or project. */
export interface MoneyByName {
  label: string;
  paid: RecordedMoney;
  returned: RecordedMoney;
}

export interface FinanceOrder {
  id: string;
  number: string;
  supplier: string;
  /** How well the order, the bill, the delivery and the payment agree. */
  match: { status: string };
  invoiceTotal: RecordedMoney;
}

export interface BuyingRecord {
  id: string;
  title: string;
  status: string;
  maximum: RecordedMoney;
  department: string;
  project: string;
}

export interface PriceRecord {
  rfq_number: string;
  status: string;
  quotes: { version: number; goods_total: RecordedMoney; status: string }[];
}

export interface ActivityRecord {
  id: string;
  action: string;
  created_at: string;
}

/** All records of one order, as they stand in one month. */
export interface BusinessFinanceDocument extends OfBusiness {
  id: string;
  month: string;
  number: string;
  supplier: string;
  match: {
    status: string;
    issues: string[];
    lines: { id: string; ordered: number; billed: number; accepted: number; problems: number }[];
  };
  invoiceTotal: RecordedMoney;
  cash: { paid: RecordedMoney; returned: RecordedMoney };
  documents: {
    purchaseOrder: {
      lines: { id: string; name: string; quantity: number; unit?: string | null; total: RecordedMoney }[];
    };
    commercialInvoice: { number: string; tax: RecordedMoney } | null;
    goodsReceipts: { number: string }[];
    creditNotes: { number: string; amount: RecordedMoney }[];
  };
}
