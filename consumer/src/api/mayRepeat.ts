import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/**
 * Whether the same tap may work later: nothing was done, since Marevo could not answer, and the user has nothing to
 * correct.
 */
export function mayRepeat(error: unknown): boolean {
  // Some errors only put the real one into other words.
  if (error instanceof Error && error.cause) return mayRepeat(error.cause);
  if (error instanceof ApiError) return error.status >= 500;
  return [NetworkUnavailableError, RequestTimeoutError, OfflineAuthoritativeActionError].some(
    (kind) => error instanceof kind,
  );
}
