import { harmless, withRecord } from '@marevo/ui/writes';
import { apiFetch, apiFetchLive } from './apiFetch';

// The ways in which the operations in calls/ reach the server. An operation that puts an id into its path is async: an
// id that `path` refuses then fails the call, and not the screen that made it.

/** A signed-in customer may get the answer from the phone when there is no network. */
export const get = <Answer = unknown>(path: string) => apiFetch<Answer>(path);

/** Always asks the server: for what decides over money, or over what the cart may hold. */
export const getLive = <Answer = unknown>(path: string) => apiFetchLive<Answer>(path);

// The answer to a write may be missing: `withRecord` takes that for a lost one.

export const post = <Answer = unknown>(path: string, body?: object) =>
  apiFetch<Answer | null>(path, { method: 'POST', ...(body && { body }) });

/** For a POST that only asks something, such as a price: if its answer is lost, people may simply ask again. */
export const ask = <Answer>(path: string, body: object) =>
  harmless(withRecord(apiFetch<Answer | null>(path, { method: 'POST', body, isRead: true })));

export const put = <Answer = unknown>(path: string, body?: object) =>
  apiFetch<Answer | null>(path, { method: 'PUT', ...(body && { body }) });

export const patch = <Answer = unknown>(path: string, body: object) =>
  apiFetch<Answer | null>(path, { method: 'PATCH', body });

export const remove = <Answer = unknown>(path: string, body?: object) =>
  apiFetch<Answer | null>(path, { method: 'DELETE', ...(body && { body }) });

/** For a call that the user doesn't wait for, and whose failure they don't need to know. */
export function ignoreFailure(call: () => Promise<unknown>): void {
  const settle = async () => {
    try {
      await call();
    } catch {
      // Nobody needs to know.
    }
  };
  void settle();
}
