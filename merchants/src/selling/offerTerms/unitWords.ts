import { unitLabel } from '@marevo/ui/trade';

/** The word for several of a selling unit, such as "boxes". */
export function unitsLabel(unit: string): string {
  const word = unitLabel(unit);
  return word + (word.endsWith('x') ? 'es' : 's');
}
