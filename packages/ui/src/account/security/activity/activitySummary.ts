import type { SecurityEvent } from '../../securityOverview';
import { countOf } from '../countOf';

/** What the recent events come to, in two lines. */
export function activitySummary(events: readonly SecurityEvent[]): { title: string; subtitle: string } {
  const failed = events.filter(({ type }) => type === 'SIGN_IN_FAILED').length;
  if (failed === 0) return { title: 'No unusual activity', subtitle: 'Your account looks good' };
  return {
    title: `${countOf(failed, 'failed sign-in attempt')} recently`,
    subtitle: "If this wasn't you, change your password.",
  };
}
