import type { InspectionFinding } from '../../records/assets/AssetTrust';

/** The findings of a report, without what is none. */
export const reportFindings = (findings: unknown): InspectionFinding[] =>
  Array.isArray(findings) ? findings.filter((one) => typeof one === 'object' && one !== null) : [];

export function reportFindingCounts(findings: unknown) {
  const found = reportFindings(findings);
  const count = (grade: string) => found.filter(({ severity }) => severity === grade).length;
  return { major: count('MAJOR'), critical: count('SAFETY_CRITICAL'), total: found.length };
}
