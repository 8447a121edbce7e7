import { stateOf } from '../server/World';

/** A message that a customer reported as a scam, in the form in which clients read it. */
export interface SuspiciousReport {
  report_id: string;
  reported_at: string;
  status: string;
}

/** By customer; the newest first. */
export const suspiciousReportsIn = stateOf(() => new Map<string, SuspiciousReport[]>());
