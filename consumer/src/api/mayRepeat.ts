import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/** Of what was not done: Marevo could not answer, and there is nothing to change. The same tap may do it. */
export function mayRepeat(error: unknown): boolean {
  // It has other words than what has failed.
  if (error instanceof Error && error.cause) return mayRepeat(error.cause);
  if (error instanceof ApiError) return error.status >= 500;
  return [NetworkUnavailableError, RequestTimeoutError, OfflineAuthoritativeActionError].some(
    (kind) => error instanceof kind,
  );
}
