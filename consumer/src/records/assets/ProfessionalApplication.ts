import type { AssetVertical } from './AssetListing';
import type { ProfessionalService, ProfessionalVerification } from './AssetProfessional';
import type { ProfessionalBooking } from './ServiceEnquiry';

/** A professional profile that the customer belongs to, from the first draft on. */
export interface ProfessionalApplication {
  partner_id: string;
  vertical: AssetVertical;
  /** The code of the profession. */
  kind: string;
  account_type: 'INDIVIDUAL' | 'BUSINESS';
  /** A key of `PROFESSIONAL_STATUS_LABEL`. */
  state: string;
  role: 'OWNER' | 'ADMIN' | 'PROFESSIONAL';
  /** The step at which the customer left the application. */
  draft_step?: number | null;
  business_name?: string | null;
  contact_phone?: string | null;
  contact_email?: string | null;
  business_registration_no?: string | null;
  bio?: string | null;
  qualifications?: string | null;
  years_experience?: number | null;
  base_district?: string | null;
  base_town?: string | null;
  service_districts?: string[] | null;
  availability_note?: string | null;
  pricing_note?: string | null;
  specialisations?: string[] | null;
  services?: ProfessionalService[] | null;
  /** Examples of earlier work. */
  portfolio?: { id: string; title: string; description?: string | null }[] | null;
  credentialList?:
    | { credentialId: string; title: string; kind: string; statusLabel?: string | null; reviewNote?: string | null }[]
    | null;
  checklist?: {
    completionPercent: number;
    /** Kinds of papers that the profession needs. */
    requiredEvidence?: string[] | null;
    /** The item with the key "terms" means that the terms are accepted. */
    items?: { key: string; label: string; done: boolean; required: boolean }[] | null;
  } | null;
  info_requested_note?: string | null;
  review_note?: string | null;
  /** What the server advises to do next. */
  nextAction?: string | null;
  verification?: ProfessionalVerification | null;
  rating?: number | null;
  ratings?: number | null;
  /** A key of `AVAILABILITY_LABEL`. */
  availability_status?: string | null;
  members?: { member_id: string; role: string; account_id: string }[] | null;
  bookings?: (ProfessionalBooking & { enquiry_id?: string | null; service?: string | null })[] | null;
}
