import type { LockMethod } from './lockMethod';

type SecurityRequest = (path: string, options?: { method: string; body?: unknown }) => Promise<unknown>;

export type SecurityApi = ReturnType<typeof createSecurityApi>;

/** The account's lock and its step-up checks. `request` rejects with an error whose message can be shown. */
export function createSecurityApi(request: SecurityRequest) {
  return {
    get: () => request('/auth/security') as Promise<{ method: LockMethod }>,
    setMethod: (method: LockMethod) => request('/auth/security/method', { method: 'PUT', body: { method } }),
    /** The digits of the PIN, or the dots of the pattern joined by "-". */
    setSecret: (kind: 'PIN' | 'PATTERN', secret: string) =>
      request('/auth/security/secret', { method: 'PUT', body: { kind, secret } }),
    /** Sends a one-time code; `phone_hint` tells the user to which phone. */
    requestCode: () => request('/auth/step-up/request-code', { method: 'POST' }) as Promise<{ phone_hint: string }>,
    /** Rejects when the secret or the code is wrong. */
    stepUp: (body: { secret: string } | { code: string }) => request('/auth/step-up', { method: 'POST', body }),
  };
}
