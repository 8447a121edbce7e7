import { secureStore } from '@marevo/device';
import type { AppKey } from '../appKey';

export type GooglePurpose = 'LOGIN' | 'LINK';

/** Ties a return from Google's page to its start. There is one for each app; a new start replaces it. */
interface PendingGoogleSignIn {
  finishToken: string;
  purpose: GooglePurpose;
  /** In ms. */
  savedAt: number;
}

const LIFE_MS = 10 * 60_000;

const keyOf = (app: AppKey) => `marevo.googleSignIn.${app}`;

export const dropPending = (app: AppKey) => secureDelete(keyOf(app));

/** Returns whether the record was really kept. */
export async function savePending(app: AppKey, start: Omit<PendingGoogleSignIn, 'savedAt'>): Promise<boolean> {
  const text = JSON.stringify({ ...start, savedAt: Date.now() } satisfies PendingGoogleSignIn);
  await secureSet(keyOf(app), text);
  return (await secureGet(keyOf(app))) === text;
}

/** Deletes a record that is of no use any more. If it was only too old, `expired` names its purpose. */
export async function loadPending(app: AppKey): Promise<{ record?: PendingGoogleSignIn; expired?: GooglePurpose }> {
  const text = await secureGet(keyOf(app));
  if (text === null) return {};
  const record = readRecord(text);
  const age = record ? Date.now() - record.savedAt : -1;
  if (record && age >= 0 && age < LIFE_MS) return { record };
  await dropPending(app);
  return { expired: age >= LIFE_MS ? record?.purpose : undefined };
}

function readRecord(text: string): PendingGoogleSignIn | undefined {
  try {
    const { finishToken, purpose, savedAt } = JSON.parse(text);
    const complete = typeof finishToken === 'string' && finishToken !== '' && Number.isFinite(savedAt);
    return complete && (purpose === 'LOGIN' || purpose === 'LINK') ? { finishToken, purpose, savedAt } : undefined;
  } catch {
    return undefined;
  }
}

// A store that fails counts as an empty one. A caller that needs to know whether a text was kept reads it back.

const secureGet = (key: string): Promise<string | null> => secureStore.get(key).catch(() => null);

const secureSet = (key: string, text: string): Promise<void> =>
  secureStore.set(key, text, 'whenUnlocked').catch(() => undefined);

const secureDelete = (key: string): Promise<void> => secureStore.remove(key).catch(() => undefined);
