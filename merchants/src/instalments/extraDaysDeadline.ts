import { serverNow } from '@marevo/ui';
import type { MerchantInstalmentAgreement } from '../records/Instalments';
import { wholeDays } from './wholeDays';

const DAY_MS = 24 * 3600 * 1000;

/** So long after the last day more time can still be given. */
const LATE_MS = 7 * DAY_MS;

/** No agreement runs longer. */
const LONGEST_MS = 365 * DAY_MS;

/** The last day to pay after so many extra days, in ms since 1970; null where that is not possible. */
export function extraDaysDeadline(
  { deadline, activatedAt }: Pick<MerchantInstalmentAgreement, 'deadline' | 'activatedAt'>,
  typed: string,
  now = serverNow(),
): number | null {
  const days = wholeDays(typed);
  const before = Date.parse(deadline ?? '');
  const start = Date.parse(activatedAt ?? '');
  if (days === undefined || !(now < before + LATE_MS)) return null;
  const next = before + days * DAY_MS;
  return next > now && next <= start + LONGEST_MS ? next : null;
}
