import { NoReasonError } from '../network/ApiError';
import { NetworkUnavailableError, RequestTimeoutError } from '../network/networkErrors';

/** Whether a failure tells its user that the work may have been done. */
export const isInDoubt = (error: unknown): boolean =>
  error instanceof Error && 'mayHaveReachedServer' in error && error.mayHaveReachedServer === true;

/**
 * For a write that may have been done, and nobody knows: it reads the same everywhere, and never as a plain failure. Only
 * of one that was sent without a connection, people need to hear no more than that.
 */
export const inDoubt = (error?: unknown) =>
  error instanceof NetworkUnavailableError && !error.mayHaveReachedServer ? error : new RequestTimeoutError(true);

/** The same once more, after a look that told nothing: the next tap sends, and its user must know that. */
export const stillInDoubt = () =>
  new NetworkUnavailableError('It may have gone through. Check the status, or tap again to send it once more.', true);

/** For what was done and does not show, though it was waited for: whoever sends it again does it twice. */
export const notShownYet = () =>
  new NetworkUnavailableError('It went through, but does not show here yet. Wait a moment before you try again.', true);

/** Tells of a lost answer without the warning that the work may have been done. */
export function withoutDoubt(error: unknown): unknown {
  if (error instanceof NoReasonError) return new NoReasonError(error.status, false, error.body);
  const calm = new RequestTimeoutError(false);
  if (error instanceof NetworkUnavailableError) return new NetworkUnavailableError(calm.message);
  return error instanceof RequestTimeoutError ? calm : error;
}

/** For a call that does no harm when it is made twice, such as showing a PIN: after a lost answer, people just try again. */
export async function harmless<Answer>(call: Promise<Answer>): Promise<Answer> {
  try {
    return await call;
  } catch (error) {
    throw withoutDoubt(error);
  }
}
