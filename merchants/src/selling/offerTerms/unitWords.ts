import { unitLabel } from '@marevo/ui/trade';

/** The word for several of a selling unit, such as "boxes". */
export function unitsLabel(unit: string | null | undefined): string {
  const word = unitLabel(unit);
  if (word === 'kg') return word;
  return word + (word.endsWith('x') ? 'es' : 's');
}
