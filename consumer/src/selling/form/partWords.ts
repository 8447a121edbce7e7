import { PART_CONDITIONS } from '../../texts/itemConditions';
import { lookUp } from '../../texts/lookUp';

/** A seller of a part need not describe it: its name and condition do. */
export function partDescription(title: string, condition: string, own?: string | null): string {
  if (own?.trim()) return own;
  const label = lookUp(PART_CONDITIONS, condition);
  const name = title.trim();
  return label && name.length >= 3 ? `${label} part: ${name}.` : '';
}
