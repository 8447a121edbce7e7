import { REQUEST_TIMEOUTS_MS } from '../network/trackedFetch';

/** A body of this many characters holds photos or files, which take their time on a weak connection. */
const LARGE_BODY = 100_000;
const LARGE_BODY_TIMEOUT_MS = 120_000;

/** How long a call with this body may take. */
export function callTimeoutMs(method: string, body = ''): number {
  if (body.length > LARGE_BODY) return LARGE_BODY_TIMEOUT_MS;
  return method.toUpperCase() === 'GET' ? REQUEST_TIMEOUTS_MS.read : REQUEST_TIMEOUTS_MS.write;
}
