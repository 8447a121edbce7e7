import { stateOf } from '../server/World';
import { newId } from './newId';
import type { PayoutAccount } from './payoutAccount';

interface Agreement {
  kind: string;
  title: string;
  version: string;
  text: string;
  accepted: boolean;
  acceptedAt?: string;
  acceptedOlderVersion?: boolean;
}

export interface ApplicationDocument {
  documentId: string;
  kind: string;
  label: string;
  reviewStatus: 'PENDING' | 'APPROVED' | 'REJECTED';
  reviewReason?: string;
}

/** How to reach and to pay the partner, or one place of a company. */
interface Details {
  contacts: Record<'email' | 'whatsapp', { value: string; verified: boolean } | null>;
  payoutAccounts: PayoutAccount[];
}

export interface PartnerApplication extends Details {
  applicationId: string;
  kind: string;
  status: 'DRAFT' | 'SUBMITTED' | 'UNDER_REVIEW' | 'MORE_INFORMATION_REQUIRED' | 'APPROVED' | 'REJECTED';
  version: number;
  data: Record<string, unknown>;
  submittedAt?: string;
  reviewNote?: string;
  decision?: { reason: { label: string }; message: string; nextStep: string };
  documents: ApplicationDocument[];
  requiredDocuments: { kind: string; label: string; optional: boolean }[];
  agreements: Agreement[];
  /** The office's questions, by the key of what they are about. */
  questions: Record<string, string>;
  /** The details of a company's places, by the key that each place got when it was first saved. */
  places: Record<string, Details>;
  accountPhone?: string;
  accountEmail?: string;
}

/** The applications of each account, by its id. */
export const applicationsIn = stateOf(() => new Map<string, PartnerApplication[]>());

export const noDetails = (): Details => ({ contacts: { email: null, whatsapp: null }, payoutAccounts: [] });

export function partnerApplication(fields: Partial<PartnerApplication> = {}): PartnerApplication {
  return {
    ...noDetails(),
    applicationId: newId('application'),
    kind: 'MERCHANT_COMPANY',
    status: 'DRAFT',
    version: 1,
    data: { ownershipType: 'BUSINESS' },
    documents: [],
    requiredDocuments: [
      { kind: 'CERTIFICATE_OF_INCORPORATION', label: 'Certificate of Incorporation', optional: false },
      { kind: 'TRADING_LICENCE', label: 'Trading licence', optional: true },
    ],
    agreements: [
      {
        kind: 'PARTNER_TERMS',
        title: 'Partner terms',
        version: '3',
        text: 'You sell only what you own, keep your prices true, and hand over orders on time.',
        accepted: false,
      },
    ],
    questions: {},
    places: {},
    ...fields,
  };
}
