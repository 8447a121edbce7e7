import {
  challengeFromError,
  requireOnline,
  resolveAuthChallenge,
  SessionChangedError,
  trackedFetchText,
} from '@marevo/ui';
import { callHeaders, errorBody, readJson } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import { ApiError } from './ApiError';
import type { CallOptions } from './CallOptions';
import { captureSessionGuard, currentSession } from './clientSession';
import { errorText } from './errorText';
import { rejectSession } from './sessionRejection';

/** Lists that the server puts together from all of a shop's goods. */
const SLOW_READ = /fast-index|fastIndex=1|filterFacts=/;
const SLOW_READ_MS = 60_000;

const SIGN_IN_PATH = /^\/auth\/(marevo|consumer)\/(login|passkey|token)/;

/** A call of a merchant who signed in on this device. */
export async function merchantCall(path: string, options: CallOptions): Promise<unknown> {
  const { method = 'GET', body, headers: own, challenged = false } = options;
  if (method !== 'GET') requireOnline('do this');

  const { merchantToken: token, merchantBase } = currentSession();
  const isSameSession = captureSessionGuard();
  const json = body === undefined ? undefined : JSON.stringify(body);
  const timeoutMs = method === 'GET' && SLOW_READ.test(path) ? SLOW_READ_MS : callTimeoutMs(method, json);
  const { res, text } = await trackedFetchText(
    merchantBase + path,
    { method, headers: callHeaders({ session: { token, assistanceId: null }, own }), body: json },
    { timeoutMs },
  );
  if (!isSameSession()) throw new SessionChangedError('Session changed during request.');

  const answer = readJson(text);
  if (res.ok && answer === undefined && text !== '') {
    throw new ApiError(502, 'Marevo sent an incomplete answer. Check the connection and try again.');
  }
  if (res.ok) return answer;

  const challenge = challengeFromError(res.status, answer);
  if (challenge && !challenged) {
    const met = await resolveAuthChallenge(challenge);
    if (met && isSameSession()) return merchantCall(path, { ...options, challenged: true });
  }
  if (res.status === 401 && token !== null && isSameSession() && !SIGN_IN_PATH.test(path)) rejectSession();
  const otherwise =
    res.status >= 500 ? 'Marevo could not answer. Try again.' : `Request failed with status ${res.status}`;
  throw new ApiError(res.status, errorText(answer) ?? otherwise, errorBody(answer));
}
