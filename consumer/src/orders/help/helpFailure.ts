import { errorMessage } from '@marevo/ui';

export const helpFailure = (error: unknown): string => errorMessage(error, 'Something went wrong. Try again.');
