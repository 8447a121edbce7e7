import { isOutcomeUnclear } from '@marevo/ui/writes';

/** Why a report was not sent, as far as the app can know: no read shows one. */
export const reportProblem = (error: unknown): string =>
  isOutcomeUnclear(error)
    ? 'The report may have gone through. Tap again to send it once more.'
    : 'The report was not sent. Try again.';
