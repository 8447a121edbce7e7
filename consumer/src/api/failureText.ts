import { errorMessage } from '@marevo/ui';

/** What a failed write says where its screen has no words of its own. */
export const failureText = (error: unknown): string => errorMessage(error, 'Something went wrong. Try again.');
