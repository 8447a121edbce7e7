import { cachedGet, trackedFetchText } from '@marevo/ui';
import { type AnswerRules, ApiError, callHeaders, readAnswer, withEmptyLists } from '@marevo/ui/client';
import { assistedCall } from './assistedCall';
import type { CallOptions } from './CallOptions';
import { currentSession, isAssistedWholesale } from './clientSession';
import { merchantCall } from './merchantCall';

/**
 * Calls the platform API and returns the parsed JSON. `path` is a merchant's, also when an agent buys for the business.
 * Without a network, a merchant's read may return the copy that the phone has kept.
 */
export async function apiFetch<Answer = unknown>(path: string, options: CallOptions = {}): Promise<Answer> {
  const { method = 'GET' } = options;
  if (isAssistedWholesale() || method !== 'GET') return apiFetchLive(path, options);
  return cachedGet(path, () => apiFetchLive<Answer>(path, options));
}

/** Like `apiFetch`, but never returns a copy kept on the phone. */
export async function apiFetchLive<Answer = unknown>(path: string, options: CallOptions = {}): Promise<Answer> {
  const { assisted } = currentSession();
  const answer = await (assisted ? assistedCall(assisted, path, options) : merchantCall(path, options));
  return withEmptyLists(answer, path) as Answer;
}

const DOWNLOADS: AnswerRules = {
  reasonIn: 'error',
  refusedText: (status) => `Request failed with status ${status}`,
  unreadableText: 'Marevo sent an incomplete answer. Try again.',
};

/** A merchant's download, such as an export. */
export async function apiFetchText(path: string): Promise<string> {
  const { assisted, merchantToken, merchantBase } = currentSession();
  if (assisted) throw new ApiError(403, 'Downloads are not available in assisted discovery.');
  const headers = callHeaders({ session: { token: merchantToken, assistanceId: null } });
  headers.delete('Content-Type');
  const { res, text } = await trackedFetchText(merchantBase + path, { headers });
  if (res.ok) return text;
  throw readAnswer({ res, text }, 'GET', DOWNLOADS).error;
}
