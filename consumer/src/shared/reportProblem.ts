import { isOutcomeUnclear } from '@marevo/ui/writes';

/** Tells why a report was not sent. No read shows reports, so the app can't find out whether one arrived. */
export const reportProblem = (error: unknown): string =>
  isOutcomeUnclear(error)
    ? 'The report may have gone through. Tap again to send it once more.'
    : 'The report was not sent. Try again.';
