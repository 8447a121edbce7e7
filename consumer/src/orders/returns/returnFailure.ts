import { errorMessage } from '@marevo/ui';

/** What a failed step of a return says. */
export const returnFailure = (error: unknown): string => errorMessage(error, 'That did not work. Try again.');
