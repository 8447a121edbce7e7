import type { InstalmentState } from '@marevo/ui';

/** Money is decimal text such as "2500.00" in all these records. */
export interface InstalmentPreview {
  groups: InstalmentGroup[];
}

/** Things that are paid bit by bit together. */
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
  /** There may be more items than these: `itemCount` counts all. */
  items: InstalmentItem[];
  itemCount: number;
  state: InstalmentState | (string & {});
  /** True if the seller can't supply it. */
  stockProblem?: boolean;
  total: string;
  paid: string;
  remaining: string;
  deadline?: string | null;
  /** The payment that was begun last, as long as its outcome is not known. */
  pendingPayment?: PendingInstalmentPayment | null;
  /** The id of the order that was made once everything was paid. */
  orderId?: string | null;
}

export interface PendingInstalmentPayment {
  amount: string;
  /** "READY", "HELD", "SENDING", "UNKNOWN" or another word. */
  state: string;
  /** Whether the page for paying by card can be opened again. */
  canContinueCard?: boolean;
}

export interface InstalmentPurchasePage {
  purchases: InstalmentPurchase[];
  /** The cursor for the next page. */
  next?: string | null;
}

export interface InstalmentReceipt {
  /** The reference of the payment. */
  id: string;
  amount: string;
  date: string;
  /** Whether the money was received. */
  applied: boolean;
  refund?: InstalmentRefund | null;
  /** Refunds that came through the order instead of this payment. */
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
  /** The payment fees that are not paid back. */
  fee?: string | null;
  /** True if an earlier refund is not finished. */
  pendingRefund?: boolean;
  /** Is sent back to accept this quote, and no newer one. */
  quoteHash: string;
}
