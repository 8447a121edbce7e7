import type { Account } from '../../records/account';
import type { AppKey } from '../../records/appKey';
import { newId } from '../../records/newId';
import type { PartnerApplication } from '../../records/partnerApplication';

const CERTIFICATE = { kind: 'CERTIFICATE_OF_INCORPORATION', label: 'Certificate of Incorporation', optional: false };
const LICENCE = { kind: 'TRADING_LICENCE', label: 'Trading licence', optional: true };
const IDENTITY = ['front', 'back'].map((side) => ({
  kind: `NATIONAL_ID_${side.toUpperCase()}`,
  label: `National ID (${side})`,
  optional: true,
}));

interface PartnerKind {
  app: AppKey;
  agreement: string;
  documents: PartnerApplication['requiredDocuments'];
  /** The list in which a company names its places or vehicles, and what a first entry holds. */
  entries?: { list: string; first: Record<string, unknown> };
}

const SHOP = { app: 'MERCHANT', agreement: 'Merchant Agreement', documents: [CERTIFICATE, LICENCE] } as const;
const RIDER = { app: 'RIDER', agreement: 'Delivery Partner Agreement', documents: IDENTITY } as const;
const PICKUP = { app: 'PARTNER_ORG_USER', agreement: 'Pickup Point Agreement', documents: [LICENCE] } as const;

export const PARTNER_KINDS = new Map<string, PartnerKind>(
  Object.entries({
    MERCHANT: { ...SHOP, documents: [...SHOP.documents] },
    MERCHANT_COMPANY: {
      ...SHOP,
      documents: [...SHOP.documents],
      entries: { list: 'merchants', first: { contactMode: 'SAME' } },
    },
    RIDER,
    DELIVERY_COMPANY: { ...RIDER, documents: [LICENCE], entries: { list: 'vehicles', first: {} } },
    PUDO_OPERATOR: { ...PICKUP, documents: [LICENCE] },
    PUDO_COMPANY: {
      ...PICKUP,
      documents: [LICENCE],
      entries: { list: 'facilities', first: { facilityType: 'PUDO', contactMode: 'SAME' } },
    },
    PARTNER_ORGANIZATION: { ...PICKUP, documents: [] },
    OPERATOR: { app: 'OPERATOR', agreement: 'Operations Confidentiality Agreement', documents: IDENTITY },
  } satisfies Record<string, PartnerKind>),
);

/** The papers that somebody shows. A sole owner has no certificate, and a company that grows has shown its own. */
export function papersOf(kind: string, { ownershipType, companyId }: Record<string, unknown>) {
  if (companyId) return [];
  const papers = PARTNER_KINDS.get(kind)?.documents ?? [];
  const isSoleOwner = ownershipType === 'INDIVIDUAL' && papers.includes(CERTIFICATE);
  return isSoleOwner ? [{ ...LICENCE, optional: false }] : [...papers];
}

/** Lets a person into an app, which notices it at its next check. */
export function admitPartner({ actors }: Account, app: AppKey): void {
  if (!actors.some(({ type }) => type === app)) actors.push({ type: app, id: newId(app.toLowerCase()) });
}
