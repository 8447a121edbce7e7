const FALLBACK = 'Something went wrong. Check your connection and try again.';

/** What platforms say when a request got no answer: true, but of no help to a user. */
const TRANSPORT_MESSAGES = ['failed to fetch', 'network request failed', 'load failed'];

/** What a client notes of a server that failed without a word; below 500 the status at least helps the support. */
const FAULT = /^request failed with status 5\d\d$/i;
const COULD_NOT_ANSWER = 'Marevo could not answer. Try again.';

/** The phone's own modules mark their failures with a code; the texts beside it are for developers. */
const isNativeFailure = (error: unknown) => error instanceof Error && 'code' in error && typeof error.code === 'string';

/** The text to show for an error: its own message where that helps, else the fallback. Takes any value. */
export function errorMessage(error: unknown, fallback = FALLBACK): string {
  const message = typeof error === 'object' && error !== null && 'message' in error ? error.message : undefined;
  const text = typeof message === 'string' ? message.trim() : '';
  if (FAULT.test(text)) return COULD_NOT_ANSWER;
  const saysNothing = text === '' || TRANSPORT_MESSAGES.includes(text.toLowerCase()) || isNativeFailure(error);
  return saysNothing ? fallback : text;
}
