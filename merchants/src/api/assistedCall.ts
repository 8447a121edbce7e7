import { requireOnline, trackedFetchText } from '@marevo/ui';
import { callHeaders, noteWrite, readJson } from '@marevo/ui/client';
import { callTimeoutMs } from '@marevo/ui/writes';
import { ApiError } from './ApiError';
import { assistedWholesalePath } from './assistedWholesalePath';
import type { CallOptions } from './CallOptions';
import { type AssistedWholesaleSession, captureSessionGuard } from './clientSession';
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
  if (!isSameSession()) throw new ApiError(401, 'Shopping session changed.');

  const answer = readJson(text);
  if (answer === undefined) throw new ApiError(502, 'Marevo sent an incomplete answer. Try again.');
  if (res.ok) return answer;
  throw new ApiError(res.status, errorText(answer) ?? 'Could not find goods. Try again.');
}
