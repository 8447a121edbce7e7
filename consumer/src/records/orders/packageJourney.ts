import type { EstimateWindow } from './estimateWindow';

/** A parcel's trip between cities. */
export interface PackageJourneyInfo {
  last_recorded_location: { text: string };
  recorded_at: string;
  previous_facility?: { name: string } | null;
  next_planned_facility?: { name: string } | null;
  destination_text: string;
  transport_leg?: TransportLeg | null;
  /** One with the status "OPEN" still stands. */
  transport_delays: { status: string; delay_minutes?: number | null; text: string }[];
  missed_dispatches: { text: string }[];
  estimate: {
    /** At checkout. */
    original?: EstimateWindow | null;
    current?: EstimateWindow | null;
    /** A new one waits until the next transport is booked. */
    unavailable: boolean;
  };
  route_changes: { count: number };
}

export interface TransportLeg {
  scheduled_departure_at: string;
  recorded_departure_at?: string | null;
  recorded_arrival_at?: string | null;
  estimated_pudo_arrival?: EstimateWindow | null;
}

/** Delays that still stand, or have cost time. */
export const toldDelays = ({ transport_delays }: PackageJourneyInfo) =>
  transport_delays.filter(({ status, delay_minutes }) => status === 'OPEN' || delay_minutes);
