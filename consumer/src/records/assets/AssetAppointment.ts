import type { AssetSide } from './AssetOffer';

/** What a visit can be moved to. */
export type VisitMove =
  'CONFIRMED' | 'DECLINED' | 'RESCHEDULE_PROPOSED' | 'CANCELLED' | 'ATTENDED' | 'NO_SHOW' | 'COMPLETED';

/** A visit to a listing: a viewing, a test drive, an inspection or a talk. */
export interface AssetAppointment {
  appointment_id: string;
  /** Such as "VIEWING" or "TEST_DRIVE". */
  kind: string;
  /** "REQUESTED" or one of `VisitMove`. */
  state: string;
  /** Whether the customer is the buyer or the seller. */
  role: AssetSide;
  /** The side that proposed the time. */
  requested_by: AssetSide;
  starts_at: string;
  /** Is sent back with each change. The server refuses if somebody has changed the visit since. */
  version: number;
  listing: { title: string; town?: string | null; district?: string | null; state: string };
  location_text?: string | null;
  instructions?: string | null;
  outcome_note?: string | null;
}
