import type { InspectionFinding, InspectionReport } from '../../records/assets/AssetTrust';

const recordsIn = <Kind>(list: unknown): Kind[] =>
  Array.isArray(list) ? list.filter((one) => typeof one === 'object' && one !== null) : [];

/** The reports recorded on a listing. Whatever is no report is left out. */
export const inspectionReports = (inspections: unknown) => recordsIn<InspectionReport>(inspections);

/** The findings of a report. Whatever is no finding is left out. */
export const reportFindings = (findings: unknown) => recordsIn<InspectionFinding>(findings);

export function reportFindingCounts(findings: unknown) {
  const found = reportFindings(findings);
  const count = (grade: string) => found.filter(({ severity }) => severity === grade).length;
  return { major: count('MAJOR'), critical: count('SAFETY_CRITICAL'), total: found.length };
}
