/*
 * Turns a merchant's call into the agent's, sends it and reads the answer. The checks run in
 * order: the session still takes calls, the path is open to agents and, for a write, the phone is
 * online. A call that fails one never reaches the server. An answer counts only if the session
 * that asked is still the current one; a refusal then passes through refusalToAgent before it is
 * thrown.
 */
import { refusalToAgent, requireOnline, SessionChangedError, trackedFetchText } from '@marevo/ui';
import { type AnswerRules, ApiError, callHeaders, noteWrite, readAnswer } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import { assistedWholesalePath } from './assistedWholesalePath';
import type { CallOptions } from './CallOptions';
import { type AssistedWholesaleSession, captureSessionGuard, endOfSession, takesNewCalls } from './clientSession';
import { refusedText } from './refusedText';

const ANSWERS: AnswerRules = {
  reasonIn: 'error',
  // The inner call is the imported function, not this property. The text passed to it is a
  // fallback: an empty 404 to a read gives the one about goods, an empty 503 a different one.
  refusedText: (status, isWrite) =>
    refusedText(
      status,
      isWrite ? 'Marevo did not accept this, and gave no reason.' : 'Could not find goods. Try again.',
    ),
  unreadableText: 'Marevo sent an incomplete answer. Try again.',
  unreadableStatus: 502,
  needsJson: true,
};

/** A call of an agent who buys for a business. */
export function assistedCall(session: AssistedWholesaleSession, path: string, options: CallOptions): Promise<unknown> {
  // exchange is async, so its checks also fail as a rejected promise, and for a write noteWrite
  // receives that promise too.
  const answer = exchange(session, path, options);
  return (options.method ?? 'GET') === 'GET' ? answer : noteWrite(answer);
}

async function exchange(
  { token, contextId, base }: AssistedWholesaleSession,
  path: string,
  { method = 'GET', body }: CallOptions,
): Promise<unknown> {
  if (!takesNewCalls()) throw new ApiError(403, 'The time to shop for this business is over.');
  const agentPath = assistedWholesalePath(method, path);
  if (agentPath === null) {
    throw new ApiError(403, 'This action is not available for assisted wholesale shopping yet.');
  }
  if (method !== 'GET') requireOnline('do this');

  // Taken before the request, so that it stands for the session that sends it. The check runs in
  // finally: after a session change its error replaces an answer and a network failure alike.
  const isSameSession = captureSessionGuard();
  const requireSession = () => {
    if (!isSameSession()) throw new SessionChangedError('Shopping session changed.');
  };
  const json = body === undefined ? undefined : JSON.stringify(body);
  const { res, text } = await trackedFetchText(
    base + agentPath,
    { method, headers: callHeaders({ session: { token, assistanceId: contextId } }), body: json },
    { timeoutMs: callTimeoutMs(method, json), endOfSession: endOfSession() },
  ).finally(requireSession);

  // A write is also done if the server answers "No Content".
  if (method !== 'GET' && res.status === 204) return null;
  const { data, error } = readAnswer({ res, text }, method, ANSWERS);
  if (error) throw refusalToAgent(error);
  return data;
}
