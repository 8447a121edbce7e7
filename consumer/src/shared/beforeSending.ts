import { errorMessage, NotSentError, warnIfLeftDuring } from '@marevo/ui';
import { LeftUnsentError } from '@marevo/ui/writes';
import { captureSessionGuard } from '../api/clientSession';

/** Stops a write that must not go out now. Its error says that nothing was sent. */
export function refuseUnless(isReady: boolean, message: string): void {
  if (!isReady) throw new NotSentError(message);
}

/** The last look before a write. If it fails, or somebody else is served by then, nothing goes out. */
export async function lookFirst<Seen>(look: () => Promise<Seen>): Promise<Seen> {
  const isSameSession = captureSessionGuard();
  try {
    const seen = await warnIfLeftDuring(look());
    if (isSameSession()) return seen;
  } catch (error) {
    if (isSameSession()) throw new NotSentError(errorMessage(error));
  }
  throw new LeftUnsentError('Account changed. Try again.');
}

const CHECK_ABOVE = 'What was sent before is now shown above. Check it, and tap again only if this is something new.';

/**
 * The entries of a list to which something is to be added. If they could not be read before, they are read now. If
 * there are any, nothing goes out: the user has not seen them yet.
 */
export async function seenEntries<List extends readonly unknown[]>(
  seen: List | null | undefined,
  read: () => Promise<List>,
): Promise<List> {
  if (seen) return seen;
  const entries = await lookFirst(read);
  refuseUnless(entries.length === 0, CHECK_ABOVE);
  return entries;
}
