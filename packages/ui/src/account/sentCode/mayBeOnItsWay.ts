import { NetworkUnavailableError } from '../../network/networkErrors';
import { isOnline } from '../../network/networkMonitor';
import { isOutcomeUnclear } from '../../writes/answers/isOutcomeUnclear';

/**
 * Call it before asking for a code. Returns a function that tells whether the code may come although the call has
 * failed.
 */
export function mayBeOnItsWay(): (failure: unknown) => boolean {
  const wasOnline = isOnline();
  // A call that began without a connection, and found none, has never left the phone.
  const isSent = (failure: unknown) => wasOnline || !(failure instanceof NetworkUnavailableError);
  return (failure) => isOutcomeUnclear(failure) && isSent(failure);
}
