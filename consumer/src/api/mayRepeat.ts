import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/** Of what was not done: Marevo could not answer, and there is nothing to change. The same tap may do it. */
export const mayRepeat = (error: unknown): boolean =>
  error instanceof ApiError
    ? error.status >= 500
    : [NetworkUnavailableError, RequestTimeoutError, OfflineAuthoritativeActionError].some(
        (kind) => error instanceof kind,
      );
