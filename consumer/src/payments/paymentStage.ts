import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';
import { isPaymentOver } from './orderPaymentStates';

type IsWaiting = (summary: OrderPaymentSummary) => boolean;

/** How the payment of an order stands on the server. An open one may still be in doubt on this phone. */
export function paymentStage(
  summary: OrderPaymentSummary,
  isWaiting: IsWaiting,
): 'open' | 'waiting' | 'closed' | 'paid' {
  if (summary.paid) return 'paid';
  if (isWaiting(summary)) return 'waiting';
  return isPaymentOver(summary) ? 'closed' : 'open';
}

interface Reads {
  now: OrderPaymentSummary;
  /** The last read before the payment went out. */
  before: OrderPaymentSummary;
  isWaiting: IsWaiting;
}

/** What this phone knows of the payment that it has sent. */
interface SentPayment {
  /** The server has answered that it took it. */
  isTaken?: boolean;
  /** How many tries to pay there were before it, where that is known. */
  triesBefore?: number;
}

/**
 * Whether the server shows the payment that went out from here. "Paid" alone does not tell: somebody else may have paid,
 * and a later read may lag behind and call the order unpaid again.
 */
export function showsSentPayment(
  { now, before, isWaiting }: Reads,
  { isTaken = false, triesBefore }: SentPayment,
): boolean {
  const waits = (summary: OrderPaymentSummary) => paymentStage(summary, isWaiting) === 'waiting';
  if (waits(now) && !waits(before)) return true;
  // One more try may be somebody else's, unless the server has taken ours, or takes no other beside the one that waits.
  const isOurs = isTaken || (waits(now) && !now.can_change_method);
  return isOurs && triesBefore !== undefined && now.attempts.length > triesBefore;
}
