import { lookUp } from '@marevo/ui';

export const REFUND_STATUS_COPY = {
  REQUESTED: 'Refund requested. Waiting for approval by Marevo Finance.',
  APPROVED: 'Refund approved. The money is being prepared.',
  POSTED: 'Refund approved. Waiting for payment to the account that paid.',
  REJECTED: 'Refund not approved',
};

/** What becomes of the money once a refund was approved. */
const PAYOUT_STATUS_COPY = {
  PENDING: 'Refund approved. Waiting for payment to the account that paid.',
  PROVIDER_SENT: 'Refund sent for payment. Waiting for the provider to confirm it.',
  PAID: 'Refund paid to the account that paid for the order.',
  FAILED: 'The refund transfer did not go through yet. Marevo is looking into it; you do not need to ask again.',
};

export function refundStatusText(status: string, payoutStatus?: string | null): string {
  const isApproved = status === 'APPROVED' || status === 'POSTED';
  const payout = isApproved && payoutStatus ? lookUp(PAYOUT_STATUS_COPY, payoutStatus) : undefined;
  return payout ?? lookUp(REFUND_STATUS_COPY, status) ?? 'Refund status updating';
}
