import { apiFetch, apiFetchLive } from './apiFetch';

// The ways in which the operations in calls/ reach the server. An operation that puts an id into its path is async: an
// id that `path` refuses then fails the call, and not the screen that made it.

/** A merchant who signed in here may get the answer from the phone when there is no network. */
export const get = <Answer = unknown>(path: string) => apiFetch<Answer>(path);

/** Always asks the server: for prices, stock and money. */
export const getLive = <Answer = unknown>(path: string) => apiFetchLive<Answer>(path);

// The answer to a write may be empty: `withRecord` treats an empty one as lost.

export const post = <Answer = unknown>(path: string, body: object = {}) =>
  apiFetch<Answer | undefined>(path, { method: 'POST', body });

export const put = <Answer = unknown>(path: string, body: object) =>
  apiFetch<Answer | undefined>(path, { method: 'PUT', body });

export const patch = <Answer = unknown>(path: string, body: object) =>
  apiFetch<Answer | undefined>(path, { method: 'PATCH', body });

export const remove = <Answer = unknown>(path: string) => apiFetch<Answer | undefined>(path, { method: 'DELETE' });
