import { formatDateTime, lookUp } from '@marevo/ui';
import type { PaymentAttempt } from '../../records/payments/orderPaymentSummary';
import type { PaymentTexts } from '../paymentNotices';

const UNCONFIRMED = 'Could not confirm the request. Check payment before trying again.';
const CARD_PAGE_CLOSED = 'Could not open the card payment page. Check payment before trying again.';

export const SECTION_TEXTS: PaymentTexts = {
  unconfirmed: UNCONFIRMED,
  notRead: 'Could not check payment. If you already paid, do not pay again until Marevo checks it.',
  notChecked: UNCONFIRMED,
  noCardPage: CARD_PAGE_CLOSED,
  cardPageNotOpened: CARD_PAGE_CLOSED,
  cardPageGone: 'Card page unavailable. Check payment before trying again.',
  refused: (refusal) => (refusal as Error).message,
};

const ATTEMPT_ENDED = { SUCCEEDED: 'Paid', FAILED: 'Failed', CANCELLED: 'Cancelled', EXPIRED: 'Expired' };

/** What became of a payment, in the history of a paid order. */
export const pastAttemptLabel = (status: string): string => lookUp(ATTEMPT_ENDED, status) ?? 'Not confirmed';

const attemptLabel = (status: string): string =>
  lookUp({ ...ATTEMPT_ENDED, NOT_STARTED: 'Not started' }, status) ?? 'Waiting for confirmation';

/** A payment in the history of an order that is not paid yet: when, from whom and what became of it. */
export function attemptLine(attempt: PaymentAttempt): string {
  const { created_at, paying_number, paid_by_someone_else, failure, status } = attempt;
  const payer = `${paying_number || 'mobile money'}${paid_by_someone_else ? ' (someone else)' : ''}`;
  return [formatDateTime(created_at), payer, failure?.message || attemptLabel(status)].join(' · ');
}
