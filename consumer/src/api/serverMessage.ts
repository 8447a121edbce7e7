import { errorMessage } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/** What the client notes of a call that failed without a reason. */
export const wordlessText = (status: number): string => `Request failed with status ${status}`;

const isWordlessRefusal = ({ status, message }: ApiError) => status < 500 && message === wordlessText(status);

/** What the server said about a failed call, or `otherwise` when it gave no reason or was not the one that failed it. */
export const serverMessage = (error: unknown, otherwise: string): string =>
  error instanceof ApiError && !isWordlessRefusal(error) ? errorMessage(error, otherwise) : otherwise;

/** Why nothing can be done here any more, such as for an agent whose time with the customer has ended. */
export const forbiddenText = (error: unknown): string | undefined =>
  error instanceof ApiError && error.status === 403 ? serverMessage(error, '') || undefined : undefined;

/** What a failed write says where its screen has no words of its own. */
export const failureText = (error: unknown): string => errorMessage(error, 'Something went wrong. Try again.');
