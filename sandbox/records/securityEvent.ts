/*
 * Builds records of account events such as a sign-in, stamped with the computer's clock unless the
 * given fields hold another time.
 */
import { newId } from './newId';

export interface SecurityEvent {
  id: string;
  type: string;
  at: string;
  deviceLabel: string | null;
  platform: string | null;
}

export function securityEvent(fields: Partial<SecurityEvent> = {}): SecurityEvent {
  return {
    id: newId('event'),
    type: 'SIGNED_IN_GOOGLE',
    at: new Date().toISOString(),
    deviceLabel: 'Marevo Agents',
    platform: 'android',
    ...fields,
  };
}
