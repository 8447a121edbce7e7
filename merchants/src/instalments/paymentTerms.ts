import { exactHundredths } from '@marevo/ui/hundredths';
import { wholeDays } from './wholeDays';

interface TypedTerms {
  /** The first payment, in percent of the price. */
  percent: string;
  days: string;
  /** Whether buyers may pay bit by bit; else nobody sees the other two. */
  enabled: boolean;
}

interface InstalmentTerms {
  /** The same in hundredths of a percent. */
  initialBps: number;
  completionDays: number | null;
}

/** What `paymentTerms` takes. */
export const TERMS_LIMITS = 'The first payment can be 0 to 100%, and the time 1 to 365 days.';

/** The typed terms as the server takes them; null when they are not valid. Where nobody sees a fault, the saved value stays. */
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
