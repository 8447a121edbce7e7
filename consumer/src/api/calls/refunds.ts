import { get, post } from '../call';
import { path } from '../path';

interface Cancellation {
  orderLineId: string;
  reasonCode: 'CHANGED_MIND' | 'ORDERED_BY_MISTAKE' | 'TAKING_TOO_LONG' | 'OTHER';
  /** What the order line cost. */
  amount: number;
}

export const requestCancellation = ({ orderLineId, reasonCode, amount }: Cancellation) =>
  post<{ refund_id?: string | null } | null>('/consumer/cancellations', { orderLineId, reasonCode, amount });

interface RefundStatus {
  status: string;
  payout_status?: string | null;
  amount: unknown;
}

export const getRefundStatus = async (refundId: string) =>
  get<RefundStatus>(path`/consumer/refunds/${refundId}/status`);
