import { keyValueStore } from '@marevo/device';
import { createSessionVault, type SessionRecord } from '@marevo/ui';

const vault = createSessionVault('marevo.agents.session', keyValueStore, {
  strict: true,
  preventRestoreAfterRemove: true,
});

/** Whether a session may be used here and now: an agent's, and not expired. */
export function isUsableSession(value: unknown): value is SessionRecord {
  const { token, actor, expiresAt } = (value ?? {}) as Partial<SessionRecord>;
  return Boolean(token) && actor?.type === 'MAREVO_AGENT' && Date.parse(String(expiresAt)) > Date.now();
}

/** The session of the last run. One that can't be read counts as none: the agent signs in again. */
export async function readStoredSession(): Promise<SessionRecord | undefined> {
  try {
    // A store that fails once at the start must not cost the agent a new sign-in.
    const text = await vault.get().catch(() => vault.get());
    const value: unknown = JSON.parse(text ?? 'null');
    return isUsableSession(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** The agent works on when this fails, and is asked to sign in at the next start. */
export async function storeSession(session: SessionRecord): Promise<void> {
  await vault.set(JSON.stringify(session)).catch(() => undefined);
}

export async function forgetStoredSession(): Promise<void> {
  await vault.remove().catch(() => undefined);
}
