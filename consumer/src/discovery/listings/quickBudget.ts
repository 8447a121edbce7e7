/*
 * Offers a few round upper limits for the price filter and writes the chosen one into the filter
 * values. The choices are worked out from the filter's min and max each time, and setting a budget
 * consults the same list again, so the two cannot disagree.
 */
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { withValue } from '../filters/filterValues';

type PriceFilter = FilterDefinition & { param_max: string };

const isPriceFilter = (filter: FilterDefinition): filter is PriceFilter =>
  filter.key === 'price' && filter.type === 'RANGE' && Boolean(filter.param_max);

export const priceFilterOf = (filters?: readonly FilterDefinition[] | null): PriceFilter | undefined =>
  filters?.find(isPriceFilter);

/** 100, 200, 500, 1,000 and so on up to a billion. */
const ROUND_AMOUNTS = [100, 1e3, 1e4, 1e5, 1e6, 1e7, 1e8, 1e9]
  .flatMap((power) => [power, 2 * power, 5 * power])
  .filter((amount) => amount <= 1e9);

/** Up to three round amounts within the prices on offer. The highest price itself would leave nothing out. */
export function quickBudgetChoices(filter: FilterDefinition): number[] {
  // An absent end becomes NaN, which fails the finite test below and gives an empty list.
  const { min = Number.NaN, max = Number.NaN } = filter;
  if (!isPriceFilter(filter) || !Number.isFinite(min) || !Number.isFinite(max) || min < 0 || max <= min) return [];
  const amounts = ROUND_AMOUNTS.filter((amount) => amount >= min && amount < max);
  if (amounts.length <= 3) return amounts;
  // First, middle and last: 0 to 2 billion has 22 amounts, so indexes 0, 10 and 21 give 100,
  // 200,000 and 1,000,000,000.
  const kept = [0, Math.floor((amounts.length - 1) / 2), amounts.length - 1];
  return amounts.filter((_, index) => kept.includes(index));
}

/** Without an amount, any price will do. */
export function withQuickBudget(values: FilterValues, filter: FilterDefinition, amount?: number): FilterValues {
  const { param_min = '', param_max = '' } = filter;
  // Both bounds go first, or an earlier lower bound would stay beside the new budget.
  const anyPrice = withValue(withValue(values, param_min, undefined), param_max, undefined);
  const isOffered = amount !== undefined && quickBudgetChoices(filter).includes(amount);
  return isOffered ? withValue(anyPrice, param_max, String(amount)) : anyPrice;
}
