import { errorBody, readJson } from '@marevo/ui/client';
import { ApiError } from './ApiError';

/** An answer of the platform API: its status, and its body as parsed JSON. */
export interface Answer {
  status: number;
  /** Null where there is none. */
  body: unknown;
}

export function readAnswer({ ok, status }: Response, text: string): Answer {
  if (text === '') return { status, body: null };
  const body = readJson(text);
  if (ok && body === undefined) {
    throw new ApiError(status, 'The server sent an answer the app could not read. Try again.');
  }
  return { status, body: body ?? null };
}

/** What a screen gets to see of a refusal. */
export function refusal({ status, body }: Answer): ApiError {
  const record = errorBody(body);
  const message = record && 'error' in record ? record.error : undefined;
  return new ApiError(status, typeof message === 'string' ? message : `Request failed with status ${status}`, record);
}
