import { NetworkUnavailableError, RequestTimeoutError } from './networkErrors';
import { isOnline, setOnline } from './networkMonitor';
import { inReadPlace } from './readPlaces';
import { learnServerTime } from './serverClock';

/** For callers to choose from; no call gets a limit by itself. */
export const REQUEST_TIMEOUTS_MS = { read: 20_000, write: 30_000 } as const;

type TrackedRequest = Pick<RequestInit, 'method' | 'headers' | 'body'>;

interface TrackedOptions {
  /** For the whole call from when it is sent, the reading of the body included. Absent or 0: no limit. */
  timeoutMs?: number;
}

/** Sends a request, and learns from it whether the platform API can be reached. */
export function trackedFetch(url: string, request?: TrackedRequest, options?: TrackedOptions): Promise<Response> {
  return trackedResponse(url, request, options, async (res) => res);
}

/** The same with the answer's text. Where very many reads are on their way, another one waits for its turn. */
export function trackedFetchText(
  url: string,
  request?: TrackedRequest,
  options?: TrackedOptions,
): Promise<{ res: Response; text: string }> {
  const send = () => trackedResponse(url, request, options, async (res) => ({ res, text: await res.text() }));
  return isWrite(request) ? send() : inReadPlace(send);
}

const isWrite = ({ method = 'GET' }: TrackedRequest = {}) => method.toUpperCase() !== 'GET';

async function trackedResponse<Result>(
  url: string,
  request: TrackedRequest = {},
  { timeoutMs }: TrackedOptions = {},
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const abort = timeoutMs ? new AbortController() : undefined;
  const mayChange = isWrite(request);
  const wasOnline = isOnline();
  let outcomeKnown = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const answer = async () => {
    const sentAt = Date.now();
    const response = await fetch(url, abort ? { ...request, signal: abort.signal } : request);
    // After the limit an answer changes nothing: the caller has been told that there was none.
    if (!outcomeKnown) {
      outcomeKnown = true;
      setOnline(true);
      learnServerTime(response, sentAt);
    }
    return read(response);
  };
  const timeOut = new Promise<never>((_, reject) => {
    if (!abort) return;
    timer = setTimeout(() => {
      outcomeKnown = true;
      reject(new RequestTimeoutError(mayChange));
      abort.abort();
    }, timeoutMs);
  });

  try {
    return await Promise.race([answer(), timeOut]);
  } catch (error) {
    if (outcomeKnown) throw error;
    setOnline(false);
    throw new NetworkUnavailableError(undefined, mayChange && wasOnline);
  } finally {
    clearTimeout(timer);
  }
}
