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
}

export interface PartnerApplication {
  applicationId: string;
  kind: string;
  status: 'DRAFT' | 'SUBMITTED' | 'UNDER_REVIEW' | 'MORE_INFORMATION_REQUIRED' | 'APPROVED' | 'REJECTED';
  version: number;
  data: Record<string, unknown>;
  submittedAt?: string;
  reviewNote?: string;
  decision?: { reason: { label: string }; message: string; nextStep: string };
  documents: { documentId: string; kind: string; label: string; reviewStatus: string }[];
  requiredDocuments: { kind: string; label: string; optional: boolean }[];
  agreements: Agreement[];
  missingFields: string[];
  contacts: Record<'email' | 'whatsapp', { value: string; verified: boolean } | null>;
  payoutAccounts: PayoutAccount[];
  accountPhone?: string;
  accountEmail?: string;
}

/** The applications of each account, by its id. */
export const applicationsIn = stateOf(() => new Map<string, PartnerApplication[]>());

export function partnerApplication(fields: Partial<PartnerApplication> = {}): PartnerApplication {
  return {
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
    missingFields: [],
    contacts: { email: null, whatsapp: null },
    payoutAccounts: [],
    ...fields,
  };
}
