import { exactHundredths } from '@marevo/ui/hundredths';
import { wholeDays } from './wholeDays';

interface TypedTerms {
  /** The first payment, in percent of the price. */
  percent: string;
  days: string;
  /** Whether buyers may pay bit by bit. If not, the other two fields are hidden. */
  enabled: boolean;
}

interface InstalmentTerms {
  /** The first payment, in hundredths of a percent of the price. */
  initialBps: number;
  completionDays: number | null;
}

/** What `paymentTerms` takes. */
export const TERMS_LIMITS = 'The first payment can be 0 to 100%, and the time 1 to 365 days.';

/**
 * The typed terms as the server takes them; null if they are not valid. A fault in a hidden field does no harm: the
 * saved value stays.
 */
export function paymentTerms({ percent, days, enabled }: TypedTerms, saved: InstalmentTerms): InstalmentTerms | null {
  const hidden = enabled ? undefined : saved;
  const initialBps = basisPoints(percent) ?? hidden?.initialBps;
  const completionDays = wholeDays(days) ?? hidden?.completionDays;
  return initialBps === undefined || completionDays === undefined ? null : { initialBps, completionDays };
}

function basisPoints(typed: string): number | undefined {
  const points = exactHundredths(typed.trim());
  return points !== undefined && points <= 10_000 ? points : undefined;
}
