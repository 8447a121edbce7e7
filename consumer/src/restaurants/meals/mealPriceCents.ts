import { chosenValues } from '@marevo/ui/choices';
import { exactHundredths } from '@marevo/ui/hundredths';
import { type MealChoices, type MealOption, mealChoiceBounds } from '../../records/restaurants/mealOption';
import { mealChoiceProblem } from './mealChoiceProblem';

/**
 * What one dish costs with these choices, in cents; without any, the least that it can be ordered for. Null when it has
 * no sound price: one malformed option is enough, whatever was chosen. Such a dish can't be ordered.
 */
export function mealPriceCents(price: string, options: readonly MealOption[], choices?: MealChoices): number | null {
  let total = exactHundredths(String(price));
  if (!total || !Array.isArray(options)) return null;
  const keys = new Set<string>();
  for (const option of options) {
    if (!isNamed(option) || keys.has(option.key)) return null;
    keys.add(option.key);
    const extra = option.type === 'TEXT' ? noteExtra(option) : valuesExtra(option, choices);
    if (extra === null) return null;
    total += extra * 100;
  }
  if (!Number.isSafeInteger(total)) return null;
  return choices && mealChoiceProblem(options, choices) ? null : total;
}

const isWhole = (value: unknown, least: number): value is number =>
  Number.isSafeInteger(value) && (value as number) >= least;

const isText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

const isNamed = (option?: MealOption): option is MealOption =>
  Boolean(option && typeof option.key === 'string' && option.key) &&
  isText(option?.label) &&
  typeof option?.required === 'boolean';

const noteExtra = ({ max_length }: MealOption) => (max_length === undefined || isWhole(max_length, 1) ? 0 : null);

/** What the chosen values add, in shillings; without choices, the cheapest ones that must be chosen. */
function valuesExtra(option: MealOption, choices?: MealChoices): number | null {
  const { type, values } = option;
  if ((type !== 'CHOICE' && type !== 'MULTI') || !Array.isArray(values) || values.length === 0) return null;
  if (new Set(values).size < values.length) return null;
  if (!values.every((value) => isText(value) && value === value.trim())) return null;

  const { prices = values.map(() => 0) } = option;
  if (!Array.isArray(prices) || prices.length !== values.length) return null;
  if (!prices.every((extra) => isWhole(extra, 0))) return null;

  const { least, most } = mealChoiceBounds(option);
  if (!isWhole(least, 0) || !isWhole(most, Math.max(1, least)) || most > values.length) return null;

  if (!choices) return sum([...prices].sort((a, b) => a - b).slice(0, least));
  const places = chosenValues(option, choices).map((value) => values.indexOf(value));
  return places.includes(-1) ? null : sum(places.map((place) => prices[place] ?? 0));
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
