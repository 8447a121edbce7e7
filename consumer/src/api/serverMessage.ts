import { errorMessage } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/** What the client writes into the error if the server gave no reason. */
export const wordlessText = (status: number): string => `Request failed with status ${status}`;

const isWordlessRefusal = ({ status, message }: ApiError) => status < 500 && message === wordlessText(status);

/**
 * What the server said about a failed call. `otherwise` is for failures without a reason, and for those that don't come
 * from the server.
 */
export const serverMessage = (error: unknown, otherwise: string): string =>
  error instanceof ApiError && !isWordlessRefusal(error) ? errorMessage(error, otherwise) : otherwise;

/**
 * The server's reason why nothing can be done here any more, such as when the agent's time with the customer has ended.
 */
export const forbiddenText = (error: unknown): string | undefined =>
  error instanceof ApiError && error.status === 403 ? serverMessage(error, '') || undefined : undefined;

/** What is shown after a failed write if its screen has no words of its own. */
export const failureText = (error: unknown): string => errorMessage(error, 'Something went wrong. Try again.');
