import { ApiError } from './ApiError';

const FALLBACK = 'Something went wrong. Check your connection and try again.';

/** What platforms say when a request got no answer: true, but of no help to a user. */
const TRANSPORT_MESSAGES = ['failed to fetch', 'network request failed', 'load failed'];

/**
 * The message that a client writes if a server failed without a reason. Below 500 it is shown: the status at least
 * helps the support.
 */
const FAULT = /^request failed with status 5\d\d$/i;
const COULD_NOT_ANSWER = 'Marevo could not answer. Try again.';

/** What the stores of a phone, and of a browser, say when there is no room left. A server may say the same of itself. */
const NO_ROOM = /error occurred when writing to key|disk is full|no space left|exceeded the quota/i;
const PHONE_IS_FULL = 'This phone is full. Make room, then try again.';

/** The phone's own modules mark their failures with a code; the texts beside it are for developers. */
const isNativeFailure = (error: unknown) => error instanceof Error && 'code' in error && typeof error.code === 'string';

/** The text to show for an error: its own message if that helps the user, otherwise the fallback. Takes any value. */
export function errorMessage(error: unknown, fallback = FALLBACK): string {
  const message = typeof error === 'object' && error !== null && 'message' in error ? error.message : undefined;
  const text = typeof message === 'string' ? message.trim() : '';
  if (FAULT.test(text)) return COULD_NOT_ANSWER;
  if (NO_ROOM.test(text) && !(error instanceof ApiError)) return PHONE_IS_FULL;
  const saysNothing = text === '' || TRANSPORT_MESSAGES.includes(text.toLowerCase()) || isNativeFailure(error);
  return saysNothing ? fallback : text;
}
