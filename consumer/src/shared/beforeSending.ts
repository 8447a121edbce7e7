import { errorMessage, OfflineAuthoritativeActionError } from '@marevo/ui';
import { captureSessionGuard } from '../api/clientSession';

/** For a write that must not go out now. It counts as refused on the phone: nothing was sent. */
export function refuseUnless(isReady: boolean, message: string): void {
  if (!isReady) throw Object.assign(new OfflineAuthoritativeActionError(), { message });
}

/** The last look before a write. Where it fails, or answers somebody else, nothing goes out. */
export async function lookFirst<Seen>(look: () => Promise<Seen>): Promise<Seen> {
  const isSameSession = captureSessionGuard();
  try {
    const seen = await look();
    refuseUnless(isSameSession(), 'Account changed. Try again.');
    return seen;
  } catch (error) {
    throw Object.assign(new OfflineAuthoritativeActionError(), { message: errorMessage(error) });
  }
}
