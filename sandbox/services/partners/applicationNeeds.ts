/*
 * Works out what a partner application must hold before it can be decided, and whether each thing
 * is there. The needs come from the kind of partner, from each place or vehicle of a company, from
 * the payout accounts, and from the required documents and agreements. applicationNeeds joins them
 * into one flat list, and missingOf turns the open ones into readable lines in the same order.
 * Nothing is stored: the list is computed anew from the application on each call.
 */
import type { PartnerApplication } from '../../records/partnerApplication';
import { entriesOf } from './savedValues';

/** Something that an application must hold, and that the office looks at. */
interface Need {
  key: string;
  title: string;
  explanation: string;
  provided: boolean;
  entryKey?: string;
  entryLabel?: string;
}

type Values = Record<string, unknown>;

/**
 * An unticked box (false), an empty text and an empty list count as missing, but the number 0
 * counts as given.
 */
const isThere = (value: unknown) =>
  Array.isArray(value) ? value.length > 0 : value !== undefined && value !== null && value !== '' && value !== false;

/**
 * The value itself is not kept, only whether it is there, so callers may pass a text, a list or a
 * condition that they worked out.
 */
const need = (
  key: string,
  title: string,
  provided: unknown,
  explanation = 'Marevo cannot decide without it.',
): Need => ({
  key,
  title,
  explanation,
  provided: isThere(provided),
});

/**
 * Without an ownership type the registered name is asked for, since only INDIVIDUAL leads to the
 * legal name.
 */
const ownerOf = ({ ownershipType, legalName, registeredName }: Values) =>
  ownershipType === 'INDIVIDUAL'
    ? need('legalName', 'Your legal name', legalName)
    : need('registeredName', 'The registered business name', registeredName);

/**
 * The area and the pin are separate needs: a chosen ward does not confirm the pin, and coordinates
 * alone don't count until locationConfirmed is set.
 */
const place = (values: Values, what: string): Need[] => [
  need('wardId', `The area of ${what}`, values.wardId),
  need('pin', `${what} on the map`, values.locationConfirmed, 'Buyers and riders go there.'),
];

const vehicle = (values: Values): Need[] => [
  need('vehicleType', 'The vehicle', values.vehicleType),
  need('plateNumber', 'The number plate', values.plateNumber),
  need('serviceWardIds', 'The areas where it works', values.serviceWardIds),
];

function ownNeeds({ kind, data }: PartnerApplication): Need[] {
  switch (kind) {
    case 'MERCHANT':
      return [need('businessName', 'The name of your store', data.businessName), ...place(data, 'your store')];
    case 'MERCHANT_COMPANY':
      // With a companyId the application adds to a company that exists, so it is not asked again
      // what it sells.
      return [
        ownerOf(data),
        ...(data.companyId
          ? []
          : [need('sellingActivities', 'What you sell', data.sellingActivities ?? data.businessCategoryIds)]),
      ];
    case 'RIDER':
      return [need('legalName', 'Your legal name', data.legalName), ...vehicle(data)];
    case 'PUDO_OPERATOR':
      return [
        need('facilityName', 'The name of your pickup point', data.facilityName),
        ...place(data, 'your pickup point'),
      ];
    case 'DELIVERY_COMPANY':
    case 'PUDO_COMPANY':
      return [ownerOf(data)];
    case 'PARTNER_ORGANIZATION':
      return [need('organizationName', 'The name of your organization', data.organizationName)];
    // OPERATOR ends here, as does a kind that has no case of its own.
    default:
      return [need('fullName', 'Your full name', data.fullName)];
  }
}

/** What each place or vehicle of a company needs. */
function entryNeeds({ kind, data }: PartnerApplication): Need[] {
  // Kinds without a list of entries get an empty list from entriesOf, so they add no needs here.
  return entriesOf(kind, data).flatMap((entry, index) => {
    const name = entry.tradeName ?? entry.facilityName ?? entry.plateNumber;
    const needs =
      kind === 'DELIVERY_COMPANY'
        ? vehicle(entry)
        : [need('name', 'The name of this place', name), ...place(entry, 'this place')];
    // An entry without a name is called by its position, counted from 1: the second one becomes
    // "Number 2". The test is for an empty text too, not just for a missing one.
    const entryLabel = String(name || `Number ${index + 1}`);
    // The same need, such as wardId, comes once for each entry, so only key and entryKey together
    // tell two of them apart.
    return needs.map((one) => ({ ...one, entryKey: String(entry.key), entryLabel }));
  });
}

function payoutNeeds({ kind, data, payoutAccounts, places }: PartnerApplication): Need[] {
  // These kinds are never asked for a payout account, whatever their data says.
  if (kind === 'OPERATOR' || kind === 'PARTNER_ORGANIZATION' || kind === 'DELIVERY_COMPANY') return [];
  const isSeparate = ['PER_MERCHANT', 'PER_FACILITY'].includes(String(data.payoutArrangement));
  // A company that only adds places or vehicles is paid as before.
  if (data.companyId && !isSeparate) return [];
  // With separate payouts a single place without an account leaves the whole need open, and the
  // shared accounts don't count.
  const isPaid = isSeparate
    ? entriesOf(kind, data).every(({ key }) => places[String(key)]?.payoutAccounts.length)
    : payoutAccounts.length > 0;
  return [need('payout', 'Where Marevo pays you', isPaid)];
}

/** What is missing, each with the place or vehicle that lacks it. */
export const missingOf = (needs: Need[]): string[] =>
  needs
    .filter(({ provided }) => !provided)
    .map(({ title, entryLabel }) => (entryLabel ? `${entryLabel}: ${title}` : title));

export function applicationNeeds(application: PartnerApplication): Need[] {
  const { requiredDocuments, documents, agreements } = application;
  // The latest upload of a kind decides. One that is not reviewed yet counts as provided, while a
  // rejected one counts like none at all, so a new upload after a rejection fills the need again.
  const lastOf = (kind: string) => documents.filter((document) => document.kind === kind).at(-1);
  return [
    ...ownNeeds(application),
    ...entryNeeds(application),
    ...payoutNeeds(application),
    ...requiredDocuments
      .filter(({ optional }) => !optional)
      .map(({ kind, label }) => need(kind, label, (lastOf(kind)?.reviewStatus ?? 'REJECTED') !== 'REJECTED')),
    ...agreements.map(({ kind, title, accepted }) => need(kind, title, accepted)),
  ];
}
