/*
 * Checks choices against the present options of a dish and returns the first problem as a sentence
 * for the buyer. Keys that no option has are refused before the options are gone through in their
 * order.
 */
import type { MealChoices, MealOption } from '../../records/restaurants/mealOption';

export const MAX_NOTE_LENGTH = 100;

/** What is wrong with the choices for a dish, or null when it can be ordered with them. */
export function mealChoiceProblem(options: readonly MealOption[], choices: MealChoices): string | null {
  const isKnown = (key: string) => options.some((option) => option.key === key);
  if (!Object.keys(choices).every(isKnown)) return 'The meal options have changed. Choose again.';
  for (const option of options) {
    // An absent entry is undefined and takes the default of the check below, an empty list or
    // text; null takes no default and is refused.
    const entry = choices[option.key];
    const problem = option.type === 'MULTI' ? listProblem(option, entry) : textProblem(option, entry);
    if (problem) return problem;
  }
  return null;
}

function listProblem({ label, values, min_select, max_select }: MealOption, entry: unknown = []) {
  const known = values ?? [];
  const isSound =
    Array.isArray(entry) && new Set(entry).size === entry.length && entry.every((value) => known.includes(value));
  if (!isSound) return `Choose ${label} again.`;
  if (entry.length < (min_select ?? 0)) return `Choose at least ${min_select} for ${label}.`;
  // Without a `max_select`, all the known values may be chosen.
  return entry.length > (max_select ?? known.length) ? `Choose fewer options for ${label}.` : null;
}

function textProblem({ label, type, required, values, max_length }: MealOption, entry: unknown = '') {
  if (typeof entry !== 'string') return `Choose ${label} again.`;
  // Length is measured after trimming, so " spicy " fits a limit of 5.
  const text = entry.trim();
  if (!text) return required ? `Choose ${label}.` : null;
  if (type === 'CHOICE' && !values?.includes(text)) return `Choose ${label} again.`;
  const longest = max_length ?? MAX_NOTE_LENGTH;
  return type === 'TEXT' && text.length > longest ? `${label}: keep it under ${longest} characters.` : null;
}
