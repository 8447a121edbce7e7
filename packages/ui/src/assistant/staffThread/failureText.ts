import { errorMessage } from '../../network/errorMessage';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { isOnline } from '../../network/networkMonitor';

export const failureText = (error: unknown) => errorMessage(error, 'That did not go through. Try again.');

/** What the user reads about a question whose outcome is not known. */
export function lostQuestionText(error: unknown): string {
  const isTransportFailure =
    error instanceof NetworkUnavailableError || (error instanceof TypeError && /fetch|network/i.test(error.message));
  return isTransportFailure || !isOnline()
    ? 'Connection lost. Check your chat history before retrying.'
    : failureText(error);
}
