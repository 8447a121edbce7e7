import { stateOf } from '../server/World';
import type { ChatThread } from './chatThread';

export interface ServiceBooking {
  id: string;
  state: string;
  scheduledAt: string;
  location: string | null;
  rating?: number;
  review?: string;
  report?: { summary: string; limitations: string };
}

/** What a customer asks a professional, and what they agree on. Its conversation has the same id. */
export interface ServiceEnquiry {
  id: string;
  professionalId: string;
  customerId: string;
  customerName: string;
  service: string;
  /** The listing that it is about. */
  listingId?: string;
  /** "OPEN", "RESPONDED", "QUOTED", "BOOKED", "CANCELLED" or "DECLINED". */
  state: string;
  quote?: { amount: string; note: string; validUntil: string; quotedAt: string };
  booking?: ServiceBooking;
  thread: ChatThread;
}

/** Newest first. */
export const serviceEnquiriesIn = stateOf<ServiceEnquiry[]>(() => []);
