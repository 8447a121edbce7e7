import { NetworkUnavailableError } from '../network/networkErrors';
import { isDefiniteRefusal } from './isDefiniteRefusal';

const MAY_HAVE_ARRIVED = 'No answer from Marevo. It may have gone through: check before you try again.';

/**
 * For the `catch` of a write that takes no request key. Its answer may have been lost after the work was done, so the
 * state is read again: answers what `find` sees of the write there, else fails with the error.
 */
export async function arrivedAnyway<Found>(
  error: unknown,
  find: () => Promise<Found | false | undefined>,
  mayHaveArrived = (failure: unknown) => !isDefiniteRefusal(failure),
): Promise<Found> {
  const found = mayHaveArrived(error) && (await find().catch(() => undefined));
  if (found) return found;
  const isLost = error instanceof NetworkUnavailableError && error.mayHaveReachedServer;
  throw isLost ? new NetworkUnavailableError(MAY_HAVE_ARRIVED, true) : error;
}
