/*
 * Splits filter definitions between the places of the drawer, and puts the choice made in one
 * filter into a short text. Both work from the definitions and keep nothing between calls.
 */
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { chosenOptions } from './filterValues';

/**
 * A rating filter without an option "4" doesn't count, and so stays an ordinary row.
 */
const isFourStars = ({ param, options }: FilterDefinition) =>
  param === 'ratingMin' && options?.some(({ value }) => value === '4');

/** Where each filter stands in the drawer: the price on top, then switches, then rows that open. */
export function filterSections(definitions: readonly FilterDefinition[]) {
  // The first match is later left out of the rows by identity, so a second price range would still
  // get a row.
  const price = definitions.find(({ key, type }) => key === 'price' && type === 'RANGE');
  const fourStars = definitions.find(isFourStars);
  return {
    price,
    switches: definitions.filter(({ type, param }) => type === 'TOGGLE' && param),
    hasFourStars: fourStars !== undefined,
    rows: definitions.filter((one) => one !== price && one !== fourStars && one.type !== 'TOGGLE'),
  };
}

/** What is chosen in a filter, on one line. */
export function filterSummary(definition: FilterDefinition, values: FilterValues): string {
  const { type, param, param_min, param_max, options } = definition;
  if (type === 'RANGE') {
    // An unset bound is dropped: 500 and 1000 give "500 – 1000", 500 alone gives "500".
    const bounds = [param_min, param_max].flatMap((key) => (key && values[key]) || []);
    return bounds.join(' – ') || 'All';
  }
  if (!param) return 'All';
  if (type === 'TEXT') return values[param] ?? 'All';
  const chosen = chosenOptions(values, { type, param });
  const [only] = chosen;
  if (only === undefined) return 'All';
  if (chosen.length > 1) return `${chosen.length} selected`;
  // A value that no option names is shown as it is.
  return options?.find(({ value }) => value === only)?.label ?? only;
}
