import type { EstimateWindow } from './estimateWindow';

/** A parcel's trip between cities. */
export interface PackageJourneyInfo {
  last_recorded_location: { text: string };
  recorded_at: string;
  previous_facility?: { name: string } | null;
  next_planned_facility?: { name: string } | null;
  destination_text: string;
  transport_leg?: TransportLeg | null;
  /** A delay with the status "OPEN" is not over yet. */
  transport_delays: { status: string; delay_minutes?: number | null; text: string }[];
  missed_dispatches: { text: string }[];
  estimate: {
    /** The estimate that the checkout showed. */
    original?: EstimateWindow | null;
    current?: EstimateWindow | null;
    /** True if there is no new estimate until the next transport is booked. */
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

/** The delays that are not over yet, or have cost time. */
export const toldDelays = ({ transport_delays }: PackageJourneyInfo) =>
  transport_delays.filter(({ status, delay_minutes }) => status === 'OPEN' || delay_minutes);
