import {
  cachedGet,
  challengeFromError,
  NetworkUnavailableError,
  refusalToAgent,
  requireOnline,
  resolveAuthChallenge,
  trackedFetchText,
} from '@marevo/ui';
import { type AnswerRules, ApiError, callHeaders, noteWrite, readAnswer, withEmptyLists } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import { isOpenToAssisted, isPublicRead } from './assistedPaths';
import { getApiBaseUrl } from './baseUrl';
import {
  captureSessionGuard,
  currentSession,
  endOfSession,
  isAssistedCommerce,
  requireSession,
  takesNewCalls,
} from './clientSession';
import { acceptCachedDiscoveryAnswer, isAlwaysLive } from './keptAnswers';
import { wordlessText } from './serverMessage';
import { rejectSession } from './sessionRejection';

export interface CallOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Any JSON value. */
  body?: unknown;
  headers?: Record<string, string>;
  /** For a POST that only asks something: if its answer is lost, it is sent again by itself, like a read. */
  isRead?: boolean;
  /** For a call that may take less time than the others before it counts as lost. */
  timeoutMs?: number;
  /**
   * For a read whose answer may have no body, which gives null then. Otherwise an empty answer counts as lost. For
   * writes see `withRecord`.
   */
  mayBeEmpty?: boolean;
  /**
   * Is called with a good answer even if the session has ended meanwhile: for what must not be lost with it, such as a
   * PIN.
   */
  onArrived?: (answer: unknown) => void;
  /** The caller learns how the call ended even if the session has ended meanwhile. */
  outlivesSession?: boolean;
  /** The caller itself ends the sign-in if the server refuses it. Otherwise the client does. */
  keepsSession?: boolean;
  /**
   * The server may want something of the user first, such as their area. With this, nobody is asked for it: they have
   * just answered, or only look around.
   */
  challenged?: boolean;
}

const ANSWERS: AnswerRules = {
  reasonIn: 'error',
  refusedText: wordlessText,
  unreadableText: 'The server sent an answer the app could not read. Try again.',
};

/**
 * Calls the platform API, and returns the parsed JSON, or null if the answer has none. Without a network, a signed-in
 * customer may get the last answer from the phone.
 */
export async function apiFetch<Answer = unknown>(path: string, options: CallOptions = {}): Promise<Answer> {
  const { method = 'GET' } = options;
  if (isAssistedCommerce() || method !== 'GET' || isAlwaysLive(path)) return apiFetchLive(path, options);

  const isSameSession = captureSessionGuard();
  const answer = await cachedGet(
    path,
    () => apiFetchLive<Answer>(path, options),
    (kept) => acceptCachedDiscoveryAnswer(path, kept),
  );
  requireSession(isSameSession);
  return answer;
}

/** Calls the platform API, and never takes an answer from the phone. */
export function apiFetchLive<Answer = unknown>(path: string, options: CallOptions = {}): Promise<Answer> {
  const answer = exchange<Answer>(path, options);
  return (options.method ?? 'GET') === 'GET' ? answer : noteWrite(answer);
}

async function exchange<Answer>(path: string, options: CallOptions): Promise<Answer> {
  const { method = 'GET', isRead = method === 'GET', challenged = false, mayBeEmpty = !isRead } = options;
  if (!takesNewCalls()) throw new ApiError(403, 'The time limit is over. Open the shop again.');
  if (method !== 'GET') requireOnline('do this');

  const session = currentSession();
  const isAssisted = session.assistanceId !== null;
  if (isAssisted && !isOpenToAssisted(method, path)) {
    throw new ApiError(403, 'This action is not available in assisted shopping.');
  }
  const isSameSession = captureSessionGuard();
  const requireAsker = () => options.outlivesSession || requireSession(isSameSession);

  const { res, text } = await send(path, options).catch((error: unknown) => {
    requireAsker();
    throw error;
  });
  const { data, error } = readAnswer({ res, text }, isRead ? 'GET' : method, ANSWERS);
  const answer = withEmptyLists(data, path);
  if (!error && text !== '') options.onArrived?.(answer);
  requireAsker();
  // If the connection breaks right after the headers, the text is empty, and the phone's `fetch` reports no error.
  if (res.ok && text === '' && res.status !== 204 && !mayBeEmpty) throw new NetworkUnavailableError();
  if (!error) return answer as Answer;
  // The error may lead to a question or end the sign-in, which would hit the customer who is served next.
  if (!isSameSession()) throw error;

  const challenge = challengeFromError(error.status, error.body);
  if (challenge && !challenged && (!isAssisted || challenge.kind === 'AREA')) {
    const met = await resolveAuthChallenge(challenge);
    requireSession(isSameSession);
    if (met) return exchange(path, { ...options, challenged: true });
  }
  const isRejected = error.status === 401 && session.token !== null && !path.startsWith('/auth/consumer/login');
  if (isRejected && !options.keepsSession) rejectSession();
  throw isAssisted ? refusalToAgent(error) : error;
}

function send(path: string, options: CallOptions) {
  const { method = 'GET', body, headers: own, timeoutMs } = options;
  const headers = callHeaders({ session: currentSession(), isPublic: isPublicRead(method, path), own });
  const text = body === undefined ? undefined : JSON.stringify(body);
  const isAwaited = options.onArrived !== undefined || options.outlivesSession;
  return trackedFetchText(
    getApiBaseUrl() + path,
    { method, headers, body: text },
    {
      timeoutMs: timeoutMs ?? callTimeoutMs(method, text),
      endOfSession: isAwaited ? undefined : endOfSession(),
    },
  );
}
