import type { PayoutSummary } from './PayoutSummary';

const isSum = (value: unknown) => value != null && Number.isFinite(Number(value));

/**
 * A Wi-Fi sign-in page answers every call with success and a page of its own. Taken for Marevo's answer it would report
 * a withdrawal that never was.
 */
export function readPayoutSummary(answer: PayoutSummary | null): PayoutSummary {
  const known =
    Array.isArray(answer?.history) &&
    Boolean(answer.today) &&
    [answer.availableBalance, answer.minimumPayout, answer.mobileMoneyDailyLimit].every(isSum);
  if (!known) throw new Error('No answer from Marevo. Check your connection and try again.');
  return answer;
}
