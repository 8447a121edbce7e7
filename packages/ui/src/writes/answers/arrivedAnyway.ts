import { SessionChangedError } from '../../network/networkErrors';
import { isDefiniteRefusal } from './isDefiniteRefusal';

/**
 * For the `catch` of a write that takes no request key. Its answer may have been lost after the work was done, so
 * `find` reads the state again. Returns what it finds of the write, or fails with the error.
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

/** Once somebody else is served, a read would show their records: nobody looks there for this write. */
function passOnChangedSession(error: unknown): undefined {
  if (error instanceof SessionChangedError) throw error;
}
