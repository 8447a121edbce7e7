import type { CustomizationOption, CustomizationValue } from '@marevo/ui';

/** Something to choose for a dish: a size, extras, a note for the kitchen. Its prices are whole shillings. */
export type MealOption = CustomizationOption;

/** What was chosen for one dish, by the option's key. */
export type MealChoices = CustomizationValue;

/** `required` counts only for notes and options with a single value. For several values, `min_select` decides. */
export const mealChoiceRequired = ({ type, required, min_select }: MealOption): boolean =>
  type === 'MULTI' ? (min_select ?? 0) > 0 : required === true;

export const mealNeedsChoices = (options: readonly MealOption[]): boolean => options.some(mealChoiceRequired);

/** How many values an option takes, at least and at most. */
export const mealChoiceBounds = ({ type, required, values, min_select, max_select }: MealOption) =>
  type === 'MULTI'
    ? { least: min_select ?? 0, most: max_select ?? values?.length ?? 0 }
    : { least: required ? 1 : 0, most: 1 };
