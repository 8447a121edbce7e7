import type { DeliveryCompanyView, FacilityCompanyView, MerchantCompanyView } from './companyViews';
import type { PartnerContacts } from './partnerContacts';
import type { PayoutAccount } from './payoutAccount';

/** What the applicant wants to become. */
export type ApplicationKind =
  | 'MERCHANT'
  | 'MERCHANT_COMPANY'
  | 'RIDER'
  | 'DELIVERY_COMPANY'
  | 'PUDO_COMPANY'
  | 'PUDO_OPERATOR'
  | 'OPERATOR'
  | 'PARTNER_ORGANIZATION';

export type ApplicationStatus =
  'DRAFT' | 'SUBMITTED' | 'UNDER_REVIEW' | 'MORE_INFORMATION_REQUIRED' | 'APPROVED' | 'REJECTED';

/** What the applicant may do after a refusal. */
export type ApplicationNextStep = 'RESUBMIT' | 'APPEAL' | 'APPEAL_UNDER_REVIEW' | 'NONE';

/** The values of a partner form by their names: text, numbers, booleans, lists of ids or of records. */
export type FormValues = Record<string, unknown>;

/** An application to become a partner of the platform. */
export interface PartnerApplication {
  applicationId: string;
  kind: ApplicationKind;
  status: ApplicationStatus;
  /** Goes up with each change. */
  version: number;
  data: FormValues;
  submittedAt?: string | null;
  /** What to change, or why the application was refused. */
  reviewNote?: string | null;
  decision?: {
    reason?: { label: string } | null;
    message?: string | null;
    nextStep?: ApplicationNextStep | null;
  } | null;
  /** Several of one kind may exist; the last one counts. */
  documents: ApplicationDocument[];
  requiredDocuments: RequiredDocument[];
  agreements?: ApplicationAgreement[] | null;
  checklist?: ApplicationChecklistItem[] | null;
  checklistSummary?: {
    required: { satisfied: number; total: number; outstanding: string[] };
    recommended: { missing: string[] };
  } | null;
  missingFields: unknown[];
  contacts: PartnerContacts;
  payoutAccounts?: PayoutAccount[] | null;
  accountPhone?: string | null;
  accountEmail?: string | null;
  company?: MerchantCompanyView | null;
  facilityCompany?: FacilityCompanyView | null;
  deliveryCompany?: DeliveryCompanyView | null;
}

export interface ApplicationDocument {
  documentId: string;
  kind: string;
  label?: string | null;
  /** "APPROVED", "REJECTED", or another word while nobody has looked at it. */
  reviewStatus: string;
  reviewReason?: string | null;
}

export interface RequiredDocument {
  kind: string;
  label: string;
  optional: boolean;
}

export interface ApplicationAgreement {
  kind: string;
  title: string;
  version: string;
  text: string;
  accepted: boolean;
  acceptedAt?: string | null;
  acceptedOlderVersion?: boolean;
}

/** Known by its `key` together with its `entryKey`. */
export interface ApplicationChecklistItem {
  key: string;
  entryKey?: string | null;
  entryLabel?: string | null;
  title: string;
  explanation: string;
  /** "REQUIRED", "RECOMMENDED", or another word for what concerns only some applicants. */
  classification: string;
  status: string;
  provided: boolean;
  reviewNote?: string | null;
}
