import { stateOf } from '../server/World';
import type { Actor } from './appKey';
import { newId } from './newId';
import type { SecurityEvent } from './securityEvent';

export type LockMethod = 'NONE' | 'APP_PIN' | 'APP_PATTERN' | 'DEVICE_FINGERPRINT' | 'DEVICE_FACE' | 'DEVICE_UNLOCK';

export interface Account {
  id: string;
  fullName: string;
  dateOfBirth: string;
  region: string;
  administrativeUnitId: string;
  email: string;
  phoneNumber: string | null;
  /** Further addresses that sign in to the account. */
  extraContacts: { id: string; channel: 'EMAIL'; destination: string }[];
  /** The linked Google account's address. */
  google: string | null;
  /** Who the person is in each app that admits them. */
  actors: Actor[];
  twoStep: boolean;
  lock: { method: LockMethod; secret: string };
  /** Newest first. */
  events: SecurityEvent[];
}

export const accountsIn = stateOf<Account[]>(() => []);

/** An agent in Kampala who signs in with Google. */
export function account(fields: Partial<Account> = {}): Account {
  const email = fields.email ?? 'grace.nakato@example.com';
  return {
    id: newId('account'),
    fullName: 'Grace Nakato',
    dateOfBirth: '1994-03-17',
    region: 'CENTRAL',
    administrativeUnitId: 'kampala',
    email,
    phoneNumber: '+256701234567',
    extraContacts: [],
    google: email,
    actors: [{ type: 'MAREVO_AGENT', id: newId('agent') }],
    twoStep: false,
    lock: { method: 'NONE', secret: '' },
    events: [],
    ...fields,
  };
}
