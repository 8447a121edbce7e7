import { lookUp } from '@marevo/ui';
import { PART_CONDITIONS } from '../../texts/itemConditions';

/** What is asked about a part, by the question's key. */
export const PART_FACT_LABELS: Record<string, string> = {
  vehicle_make: 'Vehicle brand (e.g. Toyota)',
  model: 'Vehicle model (e.g. Premio)',
  year: 'Year made',
  part_number: 'Number on the part',
  part_size: 'Size on the part',
  part_specification: 'Other numbers or markings',
  part_source: 'Type of part',
};

/** A seller of a part need not describe it: its name and condition do. */
export function partDescription(title: string, condition: string, own?: string | null): string {
  if (own?.trim()) return own;
  const label = lookUp(PART_CONDITIONS, condition);
  const name = title.trim();
  return label && name.length >= 3 ? `${label} part: ${name}.` : '';
}
