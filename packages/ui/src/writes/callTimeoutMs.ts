import { REQUEST_TIMEOUTS_MS } from '../network/trackedFetch';

/** No text is that long: a longer body holds photos or files, which take their time on a weak connection. */
const LONGEST_TEXT = 20_000;
const FILES_TIMEOUT_MS = 120_000;
/** At this speed, four photos for a chat take minutes, but they arrive. Anything slower counts as no connection. */
const SLOWEST_BYTES_PER_MS = 8;

/** How long a call with this body may take. */
export function callTimeoutMs(method: string, body = ''): number {
  if (body.length > LONGEST_TEXT) return Math.max(FILES_TIMEOUT_MS, Math.ceil(body.length / SLOWEST_BYTES_PER_MS));
  return method.toUpperCase() === 'GET' ? REQUEST_TIMEOUTS_MS.read : REQUEST_TIMEOUTS_MS.write;
}
