import { lookUp } from '@marevo/ui';

const PAYOUT_TEXT = {
  PAID: 'Money returned',
  FAILED: 'Refund transfer needs checking. Money has not been confirmed as returned.',
  PROVIDER_SENT: 'Refund sent to the payment provider. Waiting for confirmation.',
};

const IN_PROGRESS = 'Refund in progress. Money has not been confirmed as returned.';

const MONEY_TEXT = {
  REFUNDED: IN_PROGRESS,
  REFUND_IN_PROGRESS: IN_PROGRESS,
  REFUNDABLE: 'Refund approved. Money has not been sent yet.',
};

/** How far the refund of a return is; null when there is nothing to say. Only a payout that arrived is money returned. */
export function returnPaymentStatus(moneyState?: string | null, payoutStatus?: string | null): string | null {
  if (payoutStatus) return lookUp(PAYOUT_TEXT, payoutStatus) ?? IN_PROGRESS;
  return lookUp(MONEY_TEXT, moneyState ?? '') ?? null;
}
