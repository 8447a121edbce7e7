import { SessionChangedError } from '../network/networkErrors';
import { isDefiniteRefusal } from './isDefiniteRefusal';

/**
 * For the `catch` of a write that takes no request key. Its answer may have been lost after the work was done, so the
 * state is read again: answers what `find` sees of the write there, or fails with the error.
 */
export async function arrivedAnyway<Found>(
  error: unknown,
  find: () => Promise<Found | false | undefined>,
  mayHaveArrived = (failure: unknown) => !isDefiniteRefusal(failure),
): Promise<Found> {
  passOnChangedSession(error);
  const found = mayHaveArrived(error) && (await find().catch(passOnChangedSession));
  if (found) return found;
  throw error;
}

/** Somebody else's records would answer: nobody looks there for this write. */
function passOnChangedSession(error: unknown): undefined {
  if (error instanceof SessionChangedError) throw error;
}
