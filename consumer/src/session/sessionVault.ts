import { keyValueStore, withTimeLimit } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';

/** Where the sign-in of a customer on this device outlives the app. */
export const sessionVault = createSessionVault('marevo_consumer_session', keyValueStore, {
  strict: true,
  preventRestoreAfterRemove: true,
});

export const SESSION_RESTORE_TIMEOUT_MS = 12_000;

/** Fails when the step takes too long: a secure store that never answers must not keep the app closed. */
export const withStartupDeadline = <Result>(
  step: Promise<Result>,
  limit = SESSION_RESTORE_TIMEOUT_MS,
): Promise<Result> => withTimeLimit(() => step, limit, 'Session restore timed out');
