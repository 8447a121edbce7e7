import { ApiError } from './ApiError';

/** What the server said about a failed call, or `otherwise` when it was not the server that failed it. */
export const serverMessage = (error: unknown, otherwise: string): string =>
  error instanceof ApiError ? error.message : otherwise;
