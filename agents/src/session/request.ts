import { NetworkUnavailableError, trackedFetchText } from '@marevo/ui';
import { callTimeoutMs } from '@marevo/ui/writes';
import { apiAddress } from './apiAddress';
import { bearerToken } from './bearerToken';

interface RequestOptions {
  method?: string;
  /** Any JSON value. */
  body?: unknown;
}

/** An answer of the platform API outside 200 to 299. */
export class RequestError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    const message = (body as { message?: unknown } | null)?.message;
    super(typeof message === 'string' ? message : 'The request could not be completed.');
  }
}

/** Every call of the agents app and of the account kit. Answers the parsed JSON, or null where there is none. */
export async function request<Answer = unknown>(path: string, { method = 'GET', body }: RequestOptions = {}) {
  const token = bearerToken();
  const text = body === undefined ? undefined : JSON.stringify(body);
  const headers = {
    ...(token && { Authorization: `Bearer ${token}` }),
    ...(text !== undefined && { 'Content-Type': 'application/json' }),
  };
  const answer = await trackedFetchText(
    apiAddress() + path,
    { method, headers, body: text },
    { timeoutMs: callTimeoutMs(method, text) },
  );
  const parsed = parse(answer.text);
  if (!answer.res.ok) throw new RequestError(answer.res.status, parsed ?? null);
  // A connection that breaks right after the headers leaves an empty text, and the phone's `fetch` says nothing of it.
  if (method === 'GET' && answer.text === '' && answer.res.status !== 204) throw new NetworkUnavailableError();
  if (parsed === undefined) throw new Error('The server sent an answer the app could not read. Try again.');
  return parsed as Answer;
}

/** Undefined for what is no JSON, such as the page of a gateway on the way: it proves nothing about the call. */
function parse(text: string): unknown {
  if (text === '') return null;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
