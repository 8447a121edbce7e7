import { createSecurityApi, type LockMethod, type SecurityApi } from '@marevo/ui';

interface Answers {
  method?: LockMethod;
  /** Paths whose calls fail, with the message that the server gives. */
  refused?: Record<string, string>;
}

/** The account's lock without a server. Every PIN, pattern and code is right, except 0000. */
export function securityApi({ method = 'NONE', refused = {} }: Answers = {}): SecurityApi {
  return createSecurityApi(async (path, { body } = { method: 'GET' }) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    const message = refused[path];
    if (message !== undefined) throw new Error(message);
    const { secret, code } = (body ?? {}) as { secret?: string; code?: string };
    if ((secret ?? code) === '0000') throw new Error('That is not right. You have 2 more tries.');
    return { method, phone_hint: '+256 ••• ••• 567' };
  });
}
