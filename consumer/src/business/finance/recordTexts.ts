import { codeWords, formatMoneyText, lookUp } from '@marevo/ui';
import type { RecordedMoney } from '../../records/business/finance';

/** How the order, the bill, the delivery and the payment of a purchase agree, and where they don't. */
const RECONCILIATION_LABELS: Record<string, string> = {
  MATCHED: 'Records agree',
  NEEDS_CHECK: 'Needs checking',
  NOT_APPLICABLE: 'Not ready to check',
  MISSING_INVOICE: 'No bill yet',
  BILL_DIFFERS: 'Bill differs from order',
  GOODS_NOT_FULLY_ACCEPTED: 'Not all goods accepted',
  GOODS_PROBLEMS: 'Problems with goods',
  PAYMENT_NOT_EQUAL_TO_BILL: 'Payment differs from bill',
  OPEN_CLAIM: 'Problem still open',
  REFUND_NOT_SETTLED: 'Refund not complete',
  RECEIVING_NOT_COMPLETE: 'Goods not fully counted',
  ADJUSTMENT_REQUIRES_REVIEW: 'Refund or credit needs checking',
  BILL_EXCEEDS_APPROVAL: 'Bill exceeds approval',
  MULTIPLE_REFUND_PAYOUTS: 'Multiple refund payouts recorded',
};

/** A status, an issue or an action of the records, in words. */
export const recordWord = (word: string): string => lookUp(RECONCILIATION_LABELS, word) ?? codeWords(word);

export const recordedMoney = (amount: RecordedMoney): string =>
  amount == null ? 'Not issued' : formatMoneyText(amount);
