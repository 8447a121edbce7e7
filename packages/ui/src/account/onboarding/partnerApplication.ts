/** An application to become a partner of the platform. */
export interface PartnerApplication {
  applicationId: string;
  kind: string;
  status: string;
  /** Goes up with each change. */
  version: number;
  data: Record<string, unknown>;
  submittedAt?: string | null;
  reviewNote?: string | null;
  decision?: unknown;
  documents?: unknown;
  requiredDocuments?: unknown;
  agreements?: unknown;
  checklist?: unknown;
  checklistSummary?: unknown;
  missingFields?: unknown;
  contacts?: unknown;
  payoutAccounts?: unknown;
  accountPhone?: string | null;
  accountEmail?: string | null;
  company?: unknown;
  facilityCompany?: unknown;
  deliveryCompany?: unknown;
}
