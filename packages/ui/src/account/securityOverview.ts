import type { AppKey } from './appKey';

/** "EMAIL", or another word for a phone number. */
export type SecurityChannel = string;

export interface SecuritySession {
  id: string;
  /** Whether it is the device that sent this request. */
  current: boolean;
  deviceLabel?: string | null;
  platform?: string | null;
  app?: AppKey | null;
  /** ISO date-time. */
  lastActiveAt: string;
}

export interface ContactState {
  destination?: string | null;
  verified: boolean;
}

export interface ExtraContact {
  id: string;
  channel: SecurityChannel;
  destination: string;
}

export interface SecurityEvent {
  id: string;
  /** A word such as "SIGN_IN_FAILED". */
  type: string;
  /** ISO date-time. */
  at: string;
  deviceLabel?: string | null;
  platform?: string | null;
}

/** How the account signs in and is protected. The server may leave out lists and contacts that are empty. */
export interface SecurityOverview {
  signIn: { linked: boolean; destination?: string | null };
  twoStep: { enabled: boolean; destination?: string | null; availableChannels?: SecurityChannel[] };
  sessions: SecuritySession[];
  contacts: { email?: ContactState | null; whatsapp?: ContactState | null };
  extraContacts?: ExtraContact[];
  recentActivity?: SecurityEvent[];
}
