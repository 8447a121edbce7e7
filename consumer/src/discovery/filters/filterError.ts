/*
 * Checks drafted filter values in the order of their definitions and returns at the first fault.
 * Prices pass through readPrices first, so the checks work on its digits and "1,000" is accepted.
 */
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { readPrices } from './filterValues';

const NUMBER = /^\d{1,15}(\.\d{1,2})?$/;
const LONGEST_TEXT = 500;

/** The first thing wrong with the chosen values, in words for the user; nothing when they may be applied. */
export function filterError(definitions: readonly FilterDefinition[], typed: FilterValues): string | undefined {
  const values = readPrices(definitions, typed);
  for (const { type, label, param, param_min, param_max } of definitions) {
    if (type === 'TEXT' && param && (values[param] ?? '').length > LONGEST_TEXT) {
      return `Enter a shorter value for ${label}.`;
    }
    if (type !== 'RANGE') continue;
    const lower = param_min ? values[param_min] : undefined;
    const upper = param_max ? values[param_max] : undefined;
    // An unreadable price arrives here as "NaN" and fails the pattern; a bound that isn't set is
    // skipped.
    if ([lower, upper].some((bound) => bound !== undefined && !NUMBER.test(bound))) {
      return `Enter a valid number for ${label}.`;
    }
    // Compared as numbers, since "500" sorts after "1000" as text. Equal bounds pass.
    if (lower && upper && Number(lower) > Number(upper)) return `${label}: minimum must not exceed maximum.`;
  }
  return undefined;
}
