import type { RefundDecision } from '../../api/calls/refunds';

/** The amount that comes back if Marevo has approved only a part of what was asked for. */
export function partlyApproved({ amount, refund_status, decision }: RefundDecision): string | undefined {
  const approved = decision?.amount_approved;
  return approved && refund_status !== 'REJECTED' && Number(approved) !== Number(amount) ? approved : undefined;
}
