import { ApiError, NoReasonError } from '../network/ApiError';
import { NetworkUnavailableError } from '../network/networkErrors';

interface TextAnswer {
  res: Pick<Response, 'ok' | 'status'>;
  text: string;
}

/** What differs between the clients. */
export interface AnswerRules {
  /** Where the server says why it refuses a call. */
  reasonIn: 'error' | 'message';
  /** For a refusal without a reason. */
  refusedText: (status: number, isWrite: boolean) => string;
  /** For a read whose answer is no JSON, such as the page of a gateway. */
  unreadableText: string;
  /** The status that an answer gets if it is no JSON, in place of its own. */
  unreadableStatus?: number;
  /** Each answer has to be JSON, also an empty one or a refusal. */
  needsJson?: boolean;
}

/** Takes the place of a gateway's refusal, which has no words for people. */
const TOO_LARGE = 'This file is too large. Choose a smaller one.';

type ReadAnswer = { data: unknown; error?: undefined } | { data?: undefined; error: ApiError };

/**
 * Turns the answer to a call into its data, null if it is empty, or into the error for the caller. A write that met a
 * fault without a reason may have been done: a user who reads "Try again" would pay or order a second time.
 */
export function readAnswer({ res, text }: TextAnswer, method: string, rules: AnswerRules): ReadAnswer {
  const { reasonIn, refusedText, unreadableText, unreadableStatus = res.status, needsJson = false } = rules;
  const isWrite = method !== 'GET';
  const body = text === '' && !needsJson ? null : parse(text);
  if (res.ok && body !== undefined) return { data: body };

  const isTooLarge = res.status === 413;
  if (body === undefined && (res.ok || needsJson) && !isTooLarge) {
    // If the connection breaks within an answer, the phone's `fetch` returns what came so far as if it were all.
    if (res.ok && !isWrite && /^\s*[[{]/.test(text)) throw new NetworkUnavailableError();
    const error = isWrite ? new NoReasonError(unreadableStatus, true) : new ApiError(unreadableStatus, unreadableText);
    return { error };
  }
  const record = typeof body === 'object' ? body : null;
  const reason: unknown = record && Reflect.get(record, reasonIn);
  if (typeof reason === 'string' && reason !== '') return { error: new ApiError(res.status, reason, record) };
  const isFault = res.status >= 500 || res.status === 408;
  if (isWrite && isFault) return { error: new NoReasonError(res.status, true, record) };
  const refusal = isTooLarge ? TOO_LARGE : refusedText(res.status, isWrite);
  return { error: new ApiError(res.status, refusal, record) };
}

/** Undefined for what is no JSON. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
