import type { InstalmentState } from '@marevo/ui';

/** Money is decimal text such as "2500.00" in all these records. */
export interface InstalmentPreview {
  groups: InstalmentGroup[];
}

/** Things that are paid off together. */
export interface InstalmentGroup {
  items: InstalmentItem[];
  total: string;
  /** The smallest first payment. */
  initialMinimum: string;
  completionDays: number;
}

interface InstalmentItem {
  quantity: number;
  name: string;
}

export interface InstalmentPurchase {
  id: string;
  /** Maybe only the first few of `itemCount`. */
  items: InstalmentItem[];
  itemCount: number;
  state: InstalmentState | (string & {});
  /** The seller can't supply it. */
  stockProblem?: boolean;
  total: string;
  paid: string;
  remaining: string;
  deadline?: string | null;
  /** The payment last begun, until it is settled. */
  pendingPayment?: PendingInstalmentPayment | null;
  /** The order that was made from it. */
  orderId?: string | null;
}

export interface PendingInstalmentPayment {
  amount: string;
  /** "READY", "HELD", "SENDING", "UNKNOWN" or another word. */
  state: string;
  /** Its card page can be opened again. */
  canContinueCard?: boolean;
}

export interface InstalmentPurchasePage {
  purchases: InstalmentPurchase[];
  /** Leads to the page after this one. */
  next?: string | null;
}

export interface InstalmentReceipt {
  /** The reference of the payment. */
  id: string;
  amount: string;
  date: string;
  /** The money was received. */
  applied: boolean;
  refund?: InstalmentRefund | null;
  /** Those that came through the order. */
  orderRefunds?: InstalmentRefund[] | null;
}

export interface InstalmentRefund {
  amount: string;
  /** "PAID" once the customer has the money. */
  state: string;
}

export interface InstalmentReceiptPage {
  receipts: InstalmentReceipt[];
  next?: string | null;
}

/** What the customer would get back. */
export interface InstalmentCancellationQuote {
  amount: string;
  /** Payment fees that are kept. */
  fee?: string | null;
  /** An earlier refund is still open. */
  pendingRefund?: boolean;
  /** Confirms this very quote. */
  quoteHash: string;
}
