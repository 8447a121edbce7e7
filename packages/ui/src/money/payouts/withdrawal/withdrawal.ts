import type { AlertTone } from '../../../controls/cards/InlineAlert';
import { hundredths } from '../../../format/hundredths';
import { OfflineAuthoritativeActionError } from '../../../network/networkErrors';
import { isDefiniteRefusal } from '../../../writes/answers/isDefiniteRefusal';
import type { PayoutRequest, PayoutSummary } from '../PayoutSummary';

/** A withdrawal that was sent and whose outcome is not known yet. */
export interface Withdrawal {
  amount: string;
  key: string;
  /** The payouts that existed before it. */
  earlier: string[];
  /** The answer may still come. False if there was none. */
  sending: boolean;
}

export interface Notice {
  tone: AlertTone;
  text: string;
}

const payoutsIn = ({ today, history }: PayoutSummary) => (today.payout ? [today.payout, ...history] : history);

/** Whether a payout is on its way, so that its status is about to change. */
export const isPaying = (summary: PayoutSummary) =>
  payoutsIn(summary).some(({ status }) => ['SUBMITTED', 'PROCESSING'].includes(status));

export const payoutIds = (summary: PayoutSummary) => payoutsIn(summary).map(({ id }) => id);

/** The payout that a withdrawal without an answer has led to, if the wallet lists it. */
export function payoutOf({ amount, earlier }: Withdrawal, summary: PayoutSummary): PayoutRequest | undefined {
  return payoutsIn(summary).find((one) => !earlier.includes(one.id) && hundredths(one.amount) === hundredths(amount));
}

/**
 * Refusals that say nothing about an earlier try: they come from the sign-in or the access check, which stand before
 * the key is looked up, or mean that the earlier try is still being worked on.
 */
const SILENT_ON_EARLIER_TRY = [401, 403, 409, 425];

/** Whether the error proves that no money moves under this withdrawal's key. */
export function isRefused(error: unknown, { triedBefore }: { triedBefore: boolean }): boolean {
  if (triedBefore) return isDefiniteRefusal(error, SILENT_ON_EARLIER_TRY);
  return isDefiniteRefusal(error) || error instanceof OfflineAuthoritativeActionError;
}

export const UNCONFIRMED: Notice = {
  tone: 'alert',
  text: 'We could not confirm the request. Check your money before trying again.',
};

const RECORDED: Notice = { tone: 'success', text: 'Withdrawal request recorded. Check its status below.' };
const INCOMPLETE: Notice = {
  tone: 'alert',
  text: 'The withdrawal did not complete. Check your withdrawal history and available balance.',
};
const NOTICES: Record<string, Notice> = {
  FAILED: INCOMPLETE,
  CANCELLED: INCOMPLETE,
  RECONCILIATION_REQUIRED: {
    tone: 'alert',
    text: 'Marevo is checking whether the money was sent. Do not request again until this is resolved.',
  },
  SUCCESSFUL: { tone: 'success', text: 'Withdrawal confirmed as paid.' },
};

/** What the user reads about a withdrawal that the server has recorded. */
export const payoutNotice = (payout?: PayoutRequest | null): Notice => NOTICES[payout?.status ?? ''] ?? RECORDED;
