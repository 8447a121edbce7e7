import type { AppKey } from '../appKey';
import { waitingReturn } from './googleReturns';
import { loadPending } from './pendingGoogleSignIn';

/**
 * Whether the user has come back from Google's page and a screen may still finish what they began there.
 * @public
 */
export async function googleReturnPending(app: AppKey): Promise<boolean> {
  return waitingReturn() !== undefined && (await loadPending(app)).record !== undefined;
}
