/*
 * Checks how trust records turn into the words that buyers read, for vehicles and for property.
 * The labels are tested with a fixed time, the lines with whole lists of records, and the counts
 * with lists that hold unusable entries. Most cases put both wordings side by side, because the
 * same record may read differently on each.
 */
import type { AssetTrustCheck } from '../../records/assets/AssetTrust';
import { reportFindingCounts } from './reportFindings';
import {
  motorCheckLabel,
  motorCheckLine,
  PROPERTY_CLAIM_FIELDS,
  PROPERTY_MAIN_CHECKS,
  PROPERTY_OTHER_CHECKS,
  propertyCheckLine,
  propertyTrustLabel,
  VEHICLE_MAIN_CHECKS,
  VEHICLE_OTHER_CHECKS,
} from './trustChecks';

/**
 * Handed to the label functions, so that expiry does not depend on the day the tests run.
 */
const NOW = Date.parse('2026-03-05T09:00:00Z');
/**
 * One second before `NOW`, and so just expired.
 */
const AGO = '2026-03-05T08:59:59Z';

// A date that cannot be read, such as "soon", does not expire a check. A failure counts for more
// than its source: a failed professional check reads as failed, not as a recorded report. Only
// vehicles have their own words for "AVAILABILITY".
it.each<[Partial<AssetTrustCheck>, string, string]>([
  [{}, 'Check passed', 'Check passed on recorded evidence'],
  [{ expiresAt: AGO }, 'Check expired', 'Check expired'],
  [{ expiresAt: 'soon' }, 'Check passed', 'Check passed on recorded evidence'],
  [{ status: 'EXPIRED' }, 'Check expired', 'Check expired'],
  [{ source: 'PROFESSIONAL' }, 'Report recorded — read findings', 'Report recorded — not proof of ownership'],
  [{ source: 'PROFESSIONAL', status: 'FAILED' }, 'Check did not pass', 'Check did not pass'],
  [{ source: 'SELLER_DECLARATION' }, 'Seller statement only', 'Seller statement only'],
  [{ dimension: 'AVAILABILITY' }, 'Availability checked', 'Check passed on recorded evidence'],
  [{ status: 'SUBMITTED' }, 'Evidence submitted — not verified', 'Evidence submitted — not verified'],
  [{ status: 'IN_REVIEW' }, 'Not currently confirmed', 'Not currently confirmed'],
  [{ status: 'PENDING' }, 'Not checked', 'Not checked'],
])('a check with %j reads "%s" on a vehicle, "%s" on property', (changes, onVehicle, onProperty) => {
  const check = { dimension: 'OFFICIAL_SEARCH', status: 'PASSED', source: 'REGISTRY', ...changes };
  expect([motorCheckLabel(check, NOW), propertyTrustLabel(check, NOW)]).toEqual([onVehicle, onProperty]);
});

it('tells when and by whom a check was made, by the first one recorded', () => {
  // 22:00 UTC is 01:00 on the next day in Uganda, three hours ahead, so the lines below show
  // 2026-03-06.
  const check = {
    dimension: 'IDENTITY',
    status: 'FAILED',
    reviewedAt: '2026-03-05T22:00:00Z',
    checkedBy: 'FIELD_TEAM',
  };
  // Two records for one dimension that contradict each other: the first has to win, so the lines
  // say that the check failed.
  const trust = [
    { ...check, limitations: 'Photos only' },
    { ...check, status: 'PASSED' },
  ];
  expect(motorCheckLine(trust, 'IDENTITY')).toBe('Check did not pass · 2026-03-06 · FIELD TEAM · Limits: Photos only');
  expect(propertyCheckLine(trust, 'IDENTITY')).toBe('Check did not pass · 2026-03-06 · Photos only');
  // No records at all, as null or as an empty list, read as "Not checked".
  expect([motorCheckLine(null, 'IDENTITY'), propertyCheckLine([], 'IDENTITY')]).toEqual(['Not checked', 'Not checked']);
});

it('shows each check in one place, and has a claim of each kind', () => {
  for (const checks of [
    [...VEHICLE_MAIN_CHECKS, ...VEHICLE_OTHER_CHECKS],
    [...PROPERTY_MAIN_CHECKS, ...PROPERTY_OTHER_CHECKS],
  ]) {
    // A Set keeps each dimension once, so the main and the other checks together must name eight
    // different ones.
    expect(new Set(checks.map(([dimension]) => dimension)).size).toBe(8);
  }
  expect(PROPERTY_CLAIM_FIELDS).toContain('boundary_disputes');
});

it('counts the grave findings of a report', () => {
  // The null is dropped before counting, and the minor finding adds only to the total, which makes
  // 3.
  const findings = [{ severity: 'MAJOR' }, { severity: 'SAFETY_CRITICAL' }, { severity: 'MINOR' }, null];
  expect(reportFindingCounts(findings)).toEqual({ major: 1, critical: 1, total: 3 });
  expect(reportFindingCounts('MAJOR')).toEqual({ major: 0, critical: 0, total: 0 });
});
