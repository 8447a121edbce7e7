import { OfflineAuthoritativeActionError } from './networkErrors';
import { isOnline } from './networkMonitor';

/** Call it before a write that only the server can decide. The action is a short verb phrase, such as "do this". */
export function requireOnline(action?: string): void {
  if (!isOnline()) throw new OfflineAuthoritativeActionError(action);
}
