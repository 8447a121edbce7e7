import type { AppKey } from './appKey';

/** A finished sign-in. */
export interface SessionRecord {
  token: string;
  actor: { type: AppKey; id: string };
  /** ISO date-time. */
  expiresAt: string;
}
