/*
 * Checks the typed bounds of the RANGE filters and words the first problem found, in the order of
 * the filters.
 */
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { readPrices } from '../filters/filterValues';

const NUMBER = /^\d+(\.\d+)?$/;
const HIGHEST = 1_000_000_000;

/**
 * The pattern comes first because Number would accept '1e3' and '-5'.
 */
const isValid = (bound: string) => NUMBER.test(bound) && Number(bound) <= HIGHEST;

/** What is wrong with the typed ranges, in words for the user; nothing when they may be applied. */
export function validateListingRanges(filters: readonly FilterDefinition[], typed: FilterValues): string | undefined {
  const values = readPrices(filters, typed);
  for (const { type, label, param_min, param_max } of filters) {
    if (type !== 'RANGE') continue;
    const from = param_min ? values[param_min] : undefined;
    const to = param_max ? values[param_max] : undefined;
    // An empty bound passes, so a range may be open at either end.
    if ([from, to].some((bound) => bound && !isValid(bound))) return `Enter a valid number for ${label}.`;
    if (from && to && Number(from) > Number(to)) return `${label}: From must not be greater than To.`;
  }
  return undefined;
}
