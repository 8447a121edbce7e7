import { errorMessage, NotSentError, warnIfLeftDuring } from '@marevo/ui';
import { LeftUnsentError } from '@marevo/ui/writes';
import { captureSessionGuard } from '../api/clientSession';

/** For a write that must not go out now. Nothing was sent. */
export function refuseUnless(isReady: boolean, message: string): void {
  if (!isReady) throw new NotSentError(message);
}

/** The last look before a write. Where it fails, or answers somebody else, nothing goes out. */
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
 * The entries of a list that something is to be added to. Where they could not be read, they are read first. If there are
 * any, nothing goes out: its user has not seen them yet.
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
