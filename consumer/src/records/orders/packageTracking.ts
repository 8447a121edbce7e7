import type { EstimateWindow } from './estimateWindow';

/** How current the tracking of a parcel is, as the server judges it. */
export interface PackageTracking {
  freshness: {
    /** "ON_TRACK", "OVERDUE" or another value. */
    state: string;
    explanation?: string | null;
    /** The next step, and when it should have happened. */
    expected_next?: string | null;
    expected_by?: string | null;
  };
  delay?: {
    reason: string;
    updated_estimate?: EstimateWindow | null;
    previous_estimate?: EstimateWindow | null;
  } | null;
}

/** A customer's report that a record of the tracking is wrong. */
export interface TrackingIssue {
  issue_id: string;
  package_id: string;
  issue_type: string;
  /** Where the report stands. */
  status_text: string;
  resolution?: string | null;
}

/** What can be wrong, in the order of the form. */
export const TRACKING_ISSUE_LABELS = {
  WRONG_LOCATION: 'The location is wrong',
  WRONG_STATUS: 'The status is wrong',
  WRONG_TIMESTAMP: 'The time is wrong',
  WRONG_PACKAGE: 'This is not my parcel',
  DUPLICATE_EVENT: 'A step is shown twice',
  MISSING_EVENT: 'A step is missing',
  OTHER: 'Something else',
};

export interface TrackingIssueReport {
  issueType: string;
  description: string;
  reportedLocation?: string;
  /** Stays the same on each try of one report, so that it is counted only once. */
  clientRequestId: string;
}
