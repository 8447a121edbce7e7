import { path } from '@marevo/ui/client';
import { get, getLive, post } from '../call';

export interface Cancellation {
  orderLineId: string;
  reasonCode: 'CHANGED_MIND' | 'ORDERED_BY_MISTAKE' | 'TAKING_TOO_LONG' | 'OTHER';
  /** What the order line cost. */
  amount: number;
}

export const requestCancellation = ({ orderLineId, reasonCode, amount }: Cancellation) =>
  post<{ refund_id?: string | null } | null>('/consumer/cancellations', { orderLineId, reasonCode, amount });

export interface RefundStatus {
  status: string;
  payout_status?: string | null;
  amount: string;
}

export const getRefundStatus = async (refundId: string) =>
  get<RefundStatus>(path`/consumer/refunds/${refundId}/status`);

/** A refund of an order, and what was decided about it. */
export interface RefundDecision {
  refund_id: string;
  amount: string;
  /** "PENDING", "APPROVED", "PROCESSING", "COMPLETED", "FAILED" or "REJECTED". */
  refund_status: string;
  refund_status_text?: string | null;
  can_dispute?: boolean;
  decision?: { decision: string; amount_approved?: string | null; reason?: string | null } | null;
}

export const getRefundDecisions = async (orderId: string) =>
  getLive<{ refunds: RefundDecision[] }>(path`/consumer/orders/${orderId}/refund-decisions`);
