import { type MealOption, mealChoiceBounds, mealChoiceRequired } from '../../records/restaurants/mealOption';

/** The least that a dish costs with what must be chosen, in shillings. For lists only: nothing is checked here. */
export function mealMinimum(price: string, options: readonly MealOption[]): number {
  const needed = options.filter((option) => option.type !== 'TEXT' && mealChoiceRequired(option));
  return needed.reduce((total, option) => {
    const extras = (option.values ?? []).map((_, place) => option.prices?.[place] ?? 0).sort((a, b) => a - b);
    return extras.slice(0, mealChoiceBounds(option).least).reduce((sum, extra) => sum + extra, total);
  }, Number(price));
}
