/*
 * Holds the sessions of a world in one list and builds new ones, which expire 30 days after they
 * are made unless told otherwise.
 */
import { stateOf } from '../server/World';
import type { Actor } from './appKey';
import { newId } from './newId';

/** A device that is signed in. */
export interface Session {
  id: string;
  token: string;
  accountId: string;
  actor: Actor;
  deviceLabel: string | null;
  platform: string | null;
  lastActiveAt: string;
  expiresAt: string;
}

export const sessionsIn = stateOf<Session[]>(() => []);

const DAY_MS = 24 * 60 * 60 * 1000;

export function session(fields: Partial<Session> = {}): Session {
  // Drawn first because the token contains it. A caller's own id does not change the token.
  const id = newId('session');
  return {
    id,
    token: `token-of-${id}`,
    accountId: 'account',
    actor: { type: 'MAREVO_AGENT', id: 'agent' },
    deviceLabel: 'Marevo Agents',
    platform: 'android',
    lastActiveAt: new Date().toISOString(),
    expiresAt: new Date(Date.now() + 30 * DAY_MS).toISOString(),
    ...fields,
  };
}
