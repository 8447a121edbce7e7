/** A check recorded on a listing. */
export interface AssetTrustCheck {
  /** What was checked, such as "SELLER_AUTHORITY". */
  dimension: string;
  /** "PASSED", "FAILED", "EXPIRED", "SUBMITTED" or "IN_REVIEW". A check with any other status is not shown. */
  status: string;
  /** "PROFESSIONAL", "SELLER_DECLARATION" or another. */
  source?: string | null;
  expiresAt?: string | null;
  reviewedAt?: string | null;
  checkedBy?: string | null;
  /** What the check did not cover. */
  limitations?: string | null;
}

export interface InspectionFinding {
  area?: string | null;
  /** "MAJOR", "SAFETY_CRITICAL" or a lesser grade. */
  severity?: string | null;
  note?: string | null;
}

/** A professional's report on a listing. */
export interface InspectionReport {
  report_id: string;
  booking?: { partner?: { business_name?: string | null } | null } | null;
  inspected_at?: string | null;
  summary?: string | null;
  limitations?: string | null;
  findings?: InspectionFinding[] | null;
}
