import type { EstimateWindow } from './estimateWindow';
import type { PackageJourneyInfo } from './packageJourney';
import type { PackageStation } from './packageStation';
import type { PackageTracking } from './packageTracking';

export interface OrderPackage {
  package_id: string;
  label: string;
  /** The shop that sent it. */
  merchant?: string | null;
  tracking_number: string;
  status: string;
  latest_event?: { at: string } | null;
  tracking?: PackageTracking | null;
  /** The last try to deliver it that failed. */
  last_attempt?: { at: string; reason: string; next_step?: string | null } | null;
  hold?: { reason: string; your_action?: string | null; next_step?: string | null } | null;
  collection?: { how: string; collect_by?: string | null } | null;
  station?: PackageStation | null;
  /** Whether the customer may look at the goods at the counter first. */
  inspection?: {
    text: string;
    eligible: boolean;
    what_you_may_check?: string | null;
    /** "REQUESTED", "IN_PROGRESS" or another value. */
    state: string;
    can_request: boolean;
  } | null;
  journey?: PackageJourneyInfo | null;
  estimate?: {
    current?: EstimateWindow | null;
    at_checkout?: EstimateWindow | null;
    /** When it was handed over. */
    actual_at?: string | null;
    note?: string | null;
  } | null;
  events: { sequence: number; at: string; label: string; reason?: string | null }[];
}

export interface OrderPackageList {
  several_packages: boolean;
  /** How the goods of each shop travel. */
  merchant_parts: { merchant_id: string; merchant: string; text: string }[];
  without_tracking_number: { merchant: string; text: string }[] | null;
  packages: OrderPackage[];
}

/** All parcels of a customer that wait at pickup points, or are on their way there. */
export interface PackageCollections {
  stations: {
    station: PackageStation;
    summary: string;
    packages: { package_id: string; order_id: string; merchant?: string | null; tracking_number: string }[] | null;
    /** The parcels that can't be collected yet. */
    held_here: unknown[] | null;
    how: string;
  }[];
  not_ready: unknown[] | null;
}

export const isInspectionRequested = ({ inspection }: OrderPackage): boolean =>
  inspection?.state === 'REQUESTED' || inspection?.state === 'IN_PROGRESS';
