/*
 * Sends one call with the signed-in merchant's token and base address, and turns the answer into
 * data or a thrown error. The session is read once at the start; an answer that arrives after it
 * has changed ends in `SessionChangedError`. A challenge from the server is resolved and the call
 * repeated, and a 401 that remains can end in `rejectSession`.
 */
import {
  challengeFromError,
  requireOnline,
  resolveAuthChallenge,
  SessionChangedError,
  trackedFetchText,
} from '@marevo/ui';
import { type AnswerRules, callHeaders, readAnswer } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import type { CallOptions } from './CallOptions';
import { captureSessionGuard, currentSession, endOfSession } from './clientSession';
import { refusedText } from './refusedText';
import { rejectSession } from './sessionRejection';

/** Lists that the server puts together from all of a shop's goods. */
const SLOW_READ = /fast-index|fastIndex=1|filterFacts=/;
const SLOW_READ_MS = 60_000;

const ANSWERS: AnswerRules = {
  reasonIn: 'error',
  refusedText: (status) => refusedText(status, `Request failed with status ${status}`),
  unreadableText: 'Marevo sent an incomplete answer. Check the connection and try again.',
  unreadableStatus: 502,
};

const SIGN_IN_PATH = /^\/auth\/(marevo|consumer)\/(login|passkey|token)/;

/** A call of a merchant who signed in on this device. */
export async function merchantCall(path: string, options: CallOptions): Promise<unknown> {
  const { method = 'GET', body, headers: own, challenged = false } = options;
  if (method !== 'GET') requireOnline('do this');

  const { merchantToken: token, merchantBase } = currentSession();
  const isSameSession = captureSessionGuard();
  // Runs in `finally`, so it also covers a failed fetch: its error then takes the place of the
  // fetch's own.
  const requireSession = () => {
    if (!isSameSession()) throw new SessionChangedError('Session changed during request.');
  };
  const json = body === undefined ? undefined : JSON.stringify(body);
  const timeoutMs = method === 'GET' && SLOW_READ.test(path) ? SLOW_READ_MS : callTimeoutMs(method, json);
  const { res, text } = await trackedFetchText(
    merchantBase + path,
    { method, headers: callHeaders({ session: { token, assistanceId: null }, own }), body: json },
    { timeoutMs, endOfSession: endOfSession() },
  ).finally(requireSession);

  const { data, error } = readAnswer({ res, text }, method, ANSWERS);
  if (!error) return data ?? undefined;

  const challenge = challengeFromError(error.status, error.body);
  if (challenge && !challenged) {
    const met = await resolveAuthChallenge(challenge);
    // The session may change while the challenge is being met, hence the second check.
    // `challenged: true` stops a further challenge from starting another round; that error is
    // thrown.
    if (met && isSameSession()) return merchantCall(path, { ...options, challenged: true });
  }
  // A 401 at a path such as `/auth/marevo/login` is about the sign-in itself, so it must not
  // reject the session that is open.
  if (error.status === 401 && token !== null && isSameSession() && !SIGN_IN_PATH.test(path)) rejectSession();
  throw error;
}
