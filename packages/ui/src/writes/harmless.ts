import { NoReasonError } from '../network/ApiError';
import { NetworkUnavailableError, RequestTimeoutError } from '../network/networkErrors';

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
