import { noteAnswer, noteLostCall } from './connectionSigns';
import { NetworkUnavailableError, RequestTimeoutError, SessionChangedError } from './networkErrors';
import { isOnline } from './networkMonitor';
import { inReadPlace } from './readPlaces';
import { learnServerTime } from './serverClock';

/** For callers to choose from; no call gets a limit by itself. */
export const REQUEST_TIMEOUTS_MS = { read: 20_000, write: 30_000 } as const;

type TrackedRequest = Pick<RequestInit, 'method' | 'headers' | 'body'>;

interface TrackedOptions {
  /** For the whole call from when it is sent, the reading of the body included. Absent or 0: no limit. */
  timeoutMs?: number;
  /**
   * Ends a read at once, with a `SessionChangedError`: nobody waits for its answer any more. A write goes on, since it
   * may have arrived.
   */
  endOfSession?: AbortSignal;
}

/** Sends a request, and learns from it whether the platform API can be reached. */
export function trackedFetch(url: string, request?: TrackedRequest, options?: TrackedOptions): Promise<Response> {
  return trackedResponse(url, request, options, async (res) => res);
}

/**
 * Sends a request as `trackedFetch` does, and reads the answer's text. If very many reads are on their way, another one
 * waits for its turn.
 */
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
  { timeoutMs, endOfSession }: TrackedOptions = {},
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const mayChange = isWrite(request);
  const ending = mayChange ? undefined : endOfSession;
  if (ending?.aborted) throw new SessionChangedError();
  const abort = timeoutMs || ending ? new AbortController() : undefined;
  const wasOnline = isOnline();
  let outcomeKnown = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let onSessionEnd: () => void = () => undefined;

  const answer = async () => {
    const sentAt = Date.now();
    // With credentials, phones would keep the server's cookies after a sign-out.
    const response = await fetch(url, { ...request, credentials: 'omit', signal: abort?.signal });
    // After the limit an answer changes nothing: the caller has been told that there was none.
    if (!outcomeKnown) {
      outcomeKnown = true;
      noteAnswer();
      learnServerTime(response, sentAt);
    }
    return read(response);
  };
  const givenUp = new Promise<never>((_, reject) => {
    const giveUp = (reason: Error) => {
      outcomeKnown = true;
      reject(reason);
      abort?.abort();
    };
    if (timeoutMs) timer = setTimeout(() => giveUp(new RequestTimeoutError(mayChange)), timeoutMs);
    onSessionEnd = () => giveUp(new SessionChangedError());
    ending?.addEventListener('abort', onSessionEnd);
  });

  try {
    return await Promise.race([answer(), givenUp]);
  } catch (error) {
    if (outcomeKnown) throw error;
    noteLostCall();
    throw new NetworkUnavailableError(undefined, mayChange && wasOnline);
  } finally {
    clearTimeout(timer);
    ending?.removeEventListener('abort', onSessionEnd);
  }
}
