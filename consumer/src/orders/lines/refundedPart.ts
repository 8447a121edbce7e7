import type { RefundDecision } from '../../api/calls/refunds';
import { isUndecided } from './requestedCancellations';

interface Part {
  line_subtotal?: string;
  /** Its customer has yet to get it. */
  isToCome?: boolean;
}

/**
 * The part that a refund is for, if an order has several. Refunds don't say so: the amount tells, if only one part
 * costs as much. Money that was granted is not for goods that still come, but perhaps for a delivery at their price.
 */
export function refundedPart<One extends Part>(
  { amount, refund_status }: Pick<RefundDecision, 'amount' | 'refund_status'>,
  parts: readonly One[],
): One | undefined {
  const [part, ...others] = parts.filter(({ line_subtotal }) => Number(line_subtotal) === Number(amount));
  const isGranted = !isUndecided({ refund_status }) && refund_status !== 'REJECTED';
  return parts.length > 1 && others.length === 0 && !(isGranted && part?.isToCome) ? part : undefined;
}
