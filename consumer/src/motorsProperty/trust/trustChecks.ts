/*
 * Turns the recorded trust checks of a listing into the short texts that buyers read. The tables
 * pair a check's dimension with its title; a caller hands a dimension to a line function, which
 * finds the check with `trustCheck`, labels it and joins the label with the date and limits of the
 * check. Vehicles and property share one labelling: `propertyTrustLabel` words two cases itself
 * and leaves the others to `motorCheckLabel`. Expiry is tested ahead of everything else, so an old
 * result is not shown as a current one.
 */
import { serverNow } from '@marevo/ui';
import type { AssetTrustCheck } from '../../records/assets/AssetTrust';
import { joined } from '../../texts/joined';
import { motorFact } from '../facts/motorFact';
import { ugandaDate } from '../visits/ugandaTime';

// What the checks recorded on a listing say. No check is a proof, and no text may read as if it were.

export type Checks = readonly (readonly [dimension: string, title: string])[];

export const VEHICLE_MAIN_CHECKS: Checks = [
  ['SELLER_AUTHORITY', 'Authority to sell'],
  ['ASSET_DOCUMENTS', 'Vehicle documents'],
  ['OFFICIAL_SEARCH', 'Official vehicle search'],
  ['PHYSICAL_INSPECTION', 'Mechanical inspection'],
];

export const VEHICLE_OTHER_CHECKS: Checks = [
  ['IDENTITY', 'Seller identity'],
  ['BUSINESS', 'Business registration'],
  ['PROFESSIONAL_REVIEW', 'Professional review'],
  ['AVAILABILITY', 'Availability check'],
];

export const PROPERTY_MAIN_CHECKS: Checks = [
  ['SELLER_AUTHORITY', 'Authority to sell'],
  ['ASSET_DOCUMENTS', 'Ownership documents reviewed'],
  ['OFFICIAL_SEARCH', 'Official land search'],
  ['PHYSICAL_INSPECTION', 'Site inspection or survey'],
  ['PROFESSIONAL_REVIEW', 'Professional review'],
];

export const PROPERTY_OTHER_CHECKS: Checks = [
  ['IDENTITY', 'Seller identity'],
  ['BUSINESS', 'Business registration'],
  ['AVAILABILITY', 'Availability'],
];

/** What sellers declare about claims of others on a property. */
export const PROPERTY_CLAIM_FIELDS = [
  'mortgages',
  'caveats',
  'boundary_disputes',
  'known_claims',
  'other_encumbrances',
] as const;

type Trust = readonly AssetTrustCheck[] | null | undefined;

/** The check of a dimension, if one is recorded. */
export const trustCheck = (trust: Trust, dimension: string): AssetTrustCheck | undefined =>
  trust?.find((check) => check?.dimension === dimension);

/**
 * A check expires by its status or by its date, and a date equal to `now` already counts as
 * expired. Without a date, or with one that can't be parsed (NaN compares as false), only the
 * status decides.
 */
const hasExpired = ({ status, expiresAt }: AssetTrustCheck, now: number) =>
  status === 'EXPIRED' || (Boolean(expiresAt) && Date.parse(expiresAt ?? '') <= now);

/**
 * A professional's report counts as a report whether it is passed or merely submitted. Other
 * statuses of a professional check, such as FAILED, go through the ordinary labels.
 */
const isReport = ({ source, status }: AssetTrustCheck) =>
  source === 'PROFESSIONAL' && (status === 'PASSED' || status === 'SUBMITTED');

/**
 * The order of the tests matters: a FAILED check that has expired reads "Check expired", and a
 * professional PASSED one reads as a report and never reaches the switch.
 */
export function motorCheckLabel(check?: AssetTrustCheck, now = serverNow()): string {
  if (!check) return 'Not checked';
  if (hasExpired(check, now)) return 'Check expired';
  if (isReport(check)) return 'Report recorded — read findings';
  switch (check.status) {
    case 'FAILED':
      return 'Check did not pass';
    case 'PASSED':
      // A pass that rests on the seller's own word must not read like a check by somebody else, so
      // the source is tested before the dimension.
      if (check.source === 'SELLER_DECLARATION') return 'Seller statement only';
      return check.dimension === 'AVAILABILITY' ? 'Availability checked' : 'Check passed';
    case 'SUBMITTED':
      return 'Evidence submitted — not verified';
    case 'IN_REVIEW':
      return 'Not currently confirmed';
    default:
      return 'Not checked';
  }
}

export function propertyTrustLabel(check?: AssetTrustCheck, now = serverNow()): string {
  // Missing and expired checks skip this block and get their text from `motorCheckLabel`, as does
  // a pass that the seller declared: "Seller statement only".
  if (check && !hasExpired(check, now)) {
    if (isReport(check)) return 'Report recorded — not proof of ownership';
    if (check.status === 'PASSED' && check.source !== 'SELLER_DECLARATION') return 'Check passed on recorded evidence';
  }
  return motorCheckLabel(check, now);
}

/** The titles of the checks that did not pass. */
export const failedChecks = (trust: Trust, checks: Checks, now = serverNow()): string[] =>
  checks.flatMap(([dimension, title]) => {
    const check = trustCheck(trust, dimension);
    return check?.status === 'FAILED' && !hasExpired(check, now) ? [title] : [];
  });

/** The whole line below the title of a vehicle's check. */
export function motorCheckLine(trust: Trust, dimension: string): string {
  const check = trustCheck(trust, dimension);
  // The empty object lets a dimension without a check through: the label then says "Not checked"
  // and the other parts are undefined.
  const { reviewedAt, checkedBy, limitations } = check ?? {};
  return joined(
    [
      motorCheckLabel(check),
      ugandaDate(reviewedAt),
      checkedBy && motorFact(checkedBy),
      limitations && `Limits: ${limitations}`,
    ],
    ' · ',
  );
}

export function propertyCheckLine(trust: Trust, dimension: string): string {
  const check = trustCheck(trust, dimension);
  return joined([propertyTrustLabel(check), ugandaDate(check?.reviewedAt), check?.limitations], ' · ');
}
