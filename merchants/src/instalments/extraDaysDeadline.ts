import { serverNow } from '@marevo/ui';
import type { MerchantInstalmentAgreement } from '../records/Instalments';
import { wholeDays } from './wholeDays';

const DAY_MS = 24 * 3600 * 1000;

/** How long after the last day the shop can still give more time. */
const LATE_MS = 7 * DAY_MS;

/** How long an agreement can run at most. */
const LONGEST_MS = 365 * DAY_MS;

/** The last day to pay after the typed number of extra days, in ms since 1970; null if so many can't be given. */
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
