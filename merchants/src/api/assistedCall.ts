import { RequestTimeoutError, requireOnline, SessionChangedError, trackedFetchText } from '@marevo/ui';
import { callHeaders, noteWrite, readJson } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import { ApiError } from './ApiError';
import { assistedWholesalePath } from './assistedWholesalePath';
import type { CallOptions } from './CallOptions';
import { type AssistedWholesaleSession, captureSessionGuard, takesNewCalls } from './clientSession';
import { errorText } from './errorText';

/** A call of an agent who buys for a business. */
export function assistedCall(session: AssistedWholesaleSession, path: string, options: CallOptions): Promise<unknown> {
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

  const isSameSession = captureSessionGuard();
  const json = body === undefined ? undefined : JSON.stringify(body);
  const { res, text } = await trackedFetchText(
    base + agentPath,
    { method, headers: callHeaders({ session: { token, assistanceId: contextId } }), body: json },
    { timeoutMs: callTimeoutMs(method, json) },
  );
  if (!isSameSession()) throw new SessionChangedError('Shopping session changed.');

  const answer = readJson(text);
  if (res.ok && answer !== undefined) return answer;
  const status = answer === undefined ? 502 : res.status;
  const words = errorText(answer);
  // Who reads "Try again" pays or orders again, though the first may have been done.
  if (method !== 'GET' && status >= 500 && !words) throw new ApiError(status, new RequestTimeoutError(true).message);
  if (answer === undefined) throw new ApiError(status, 'Marevo sent an incomplete answer. Try again.');
  throw new ApiError(status, words ?? 'Could not find goods. Try again.');
}
