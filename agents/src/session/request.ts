import { NetworkUnavailableError, SessionChangedError, trackedFetchText } from '@marevo/ui';
import { type AnswerRules, readAnswer, withEmptyLists } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import { apiAddress } from './apiAddress';
import { bearerToken } from './bearerToken';

interface RequestOptions {
  method?: string;
  /** Any JSON value. */
  body?: unknown;
  /** The answer is for this agent only: it is kept nowhere on the way. */
  noStore?: boolean;
  /** The context of the customer for whom the agent acts. */
  assistanceId?: string;
}

const ANSWERS: AnswerRules = {
  reasonIn: 'message',
  refusedText: () => 'The request could not be completed.',
  unreadableText: 'The server sent an answer the app could not read. Try again.',
  unreadableStatus: 502,
};

/** Every call of the agents app and of the account kit. Returns the parsed JSON, or null if there is none. */
export async function request<Answer = unknown>(path: string, options: RequestOptions = {}) {
  const { method = 'GET', body, noStore = false, assistanceId } = options;
  const token = bearerToken();
  const json = body === undefined ? undefined : JSON.stringify(body);
  const headers = {
    ...(token && { Authorization: `Bearer ${token}` }),
    ...(json !== undefined && { 'Content-Type': 'application/json' }),
    ...(noStore && { 'Cache-Control': 'no-store' }),
    ...(assistanceId && { 'x-marevo-assistance': assistanceId }),
  };
  const { res, text } = await trackedFetchText(
    apiAddress() + path,
    { method, headers, body: json },
    { timeoutMs: callTimeoutMs(method, json) },
  ).finally(() => {
    if (bearerToken() !== token) throw new SessionChangedError('Session changed during request.');
  });
  const { data, error } = readAnswer({ res, text }, method, ANSWERS);
  if (error) throw error;
  // A connection that breaks right after the headers leaves an empty text, and the phone's `fetch` says nothing of it.
  if (method === 'GET' && text === '' && res.status !== 204) throw new NetworkUnavailableError();
  return withEmptyLists(data as Answer, path);
}
