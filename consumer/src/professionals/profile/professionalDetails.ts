/*
 * Lists the facts of a profile as pairs of label and text, in the order shown. An unknown fact
 * becomes an empty string and is filtered out at the end.
 */
import { codeWords, countOf } from '@marevo/ui';
import type { AssetProfessional } from '../../records/assets/AssetProfessional';
import { joined } from '../../texts/joined';

type Fact = readonly [label: string, text: string];

/** What the profile says of a professional; what is not known has no line. */
export function professionalDetails(profile: AssetProfessional): Fact[] {
  // Zero years is a fact and gives "0 years", so only null and undefined count as unknown. A town
  // without a district gives no line. Service areas fall back to a dash and completed services to
  // 0, so these two lines stay.
  const { specialisations, service_districts, baseTown, baseDistrict, yearsExperience, completedServices } = profile;
  const facts: Fact[] = [
    ['Specialisations', joined((specialisations ?? []).map(codeWords), ', ')],
    ['Service areas', joined(service_districts ?? [], ', ') || '—'],
    ['Based in', baseDistrict ? joined([baseTown, baseDistrict], ', ') : ''],
    ['Experience', yearsExperience == null ? '' : `${countOf(yearsExperience, 'year')} (stated by the professional)`],
    ['Qualifications (stated)', profile.qualifications ?? ''],
    ['Pricing', profile.pricing_note ?? ''],
    ['Services completed on Marevo', String(completedServices ?? 0)],
    ['Contact', joined([profile.contactPhone, profile.contactEmail], ' · ')],
  ];
  return facts.filter(([, text]) => text !== '');
}
