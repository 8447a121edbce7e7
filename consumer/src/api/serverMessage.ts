import { errorMessage } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/** What the server said about a failed call, or `otherwise` when it was not the server that failed it. */
export const serverMessage = (error: unknown, otherwise: string): string =>
  error instanceof ApiError ? errorMessage(error, otherwise) : otherwise;

/** What a failed write says where its screen has no words of its own. */
export const failureText = (error: unknown): string => errorMessage(error, 'Something went wrong. Try again.');
