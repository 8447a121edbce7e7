import type { PayoutSummary } from './PayoutSummary';

const isSum = (value: unknown) => value != null && Number.isFinite(Number(value));

/**
 * Refuses an answer that can't be read, such as a gateway's own page: taken for a summary, it would report a withdrawal
 * that may never have been made.
 */
export function readPayoutSummary(answer: PayoutSummary | null): PayoutSummary {
  const known =
    Array.isArray(answer?.history) &&
    Boolean(answer.today) &&
    [answer.availableBalance, answer.minimumPayout, answer.mobileMoneyDailyLimit].every(isSum);
  if (!known) throw new Error('No answer from Marevo. Check your connection and try again.');
  return answer;
}
