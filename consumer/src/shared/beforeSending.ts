import { errorMessage, NotSentError } from '@marevo/ui';
import { captureSessionGuard } from '../api/clientSession';

/** For a write that must not go out now. Nothing was sent. */
export function refuseUnless(isReady: boolean, message: string): void {
  if (!isReady) throw new NotSentError(message);
}

/** The last look before a write. Where it fails, or answers somebody else, nothing goes out. */
export async function lookFirst<Seen>(look: () => Promise<Seen>): Promise<Seen> {
  const isSameSession = captureSessionGuard();
  try {
    const seen = await look();
    refuseUnless(isSameSession(), 'Account changed. Try again.');
    return seen;
  } catch (error) {
    throw new NotSentError(errorMessage(error));
  }
}
