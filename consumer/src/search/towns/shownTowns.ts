import type { ShoppingCity } from '../../api/calls/areas';

/** More than these stay folded away until they are asked for. */
export const FOLDED_TOWNS = 8;

/** The towns under a typed name or country; a folded list without a filter shows only the first ones. */
export function shownTowns(towns: readonly ShoppingCity[], filter: string, folded: boolean): readonly ShoppingCity[] {
  const wanted = filter.trim().toLowerCase();
  if (wanted === '') return folded ? towns.slice(0, FOLDED_TOWNS) : towns;
  return towns.filter(({ name, country }) => `${name} ${country ?? ''}`.toLowerCase().includes(wanted));
}
