import { NoReasonError } from '../../network/ApiError';
import { NetworkUnavailableError, RequestTimeoutError } from '../../network/networkErrors';

/** Whether a failure tells its user that the work may have been done. */
export const isInDoubt = (error: unknown): boolean =>
  error instanceof Error && 'mayHaveReachedServer' in error && error.mayHaveReachedServer === true;

/**
 * The failure of a write that may have been done: it reads the same everywhere, and never as a plain failure. If there
 * was no connection at the tap, people are told only that.
 */
export const inDoubt = (error?: unknown) =>
  error instanceof NetworkUnavailableError && !error.mayHaveReachedServer ? error : new RequestTimeoutError(true);

/** For a second tap, after a look that told nothing: the next tap sends again, and the user must know that. */
export const stillInDoubt = () =>
  new NetworkUnavailableError('It may have gone through. Check the status, or tap again to send it once more.', true);

/** For a write that was done, but does not show in time: if the user sent it again, it would be done twice. */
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
