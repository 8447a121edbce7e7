import { countOf } from '../format/countOf';

/** One group of choices that a product is sold with, as the offer sends it. */
export interface CustomizationOption {
  key: string;
  label: string;
  /** "TEXT" is typed, "MULTI" takes several values; "CHOICE" and any other type take one. */
  type: string;
  required?: boolean;
  values?: string[] | null;
  /** Extra price in UGX of the value at the same position in `values`; a missing one is 0. */
  prices?: number[] | null;
  min_select?: number | null;
  max_select?: number | null;
  max_length?: number | null;
}

/** The buyer's choices by group key: a list for a "MULTI" group, otherwise a text. They go to the cart unchanged. */
export type CustomizationValue = Record<string, string | string[]>;

/** Stands below a field that takes no more letters: otherwise its user types on, and never sees that the end is missing. */
export const fullText = (typed: string, most: number | null = null): string | undefined =>
  most !== null && typed.length >= most ? `No more fits: ${countOf(most, 'letter')} at most.` : undefined;

export function chosenValues(option: CustomizationOption, value: CustomizationValue): string[] {
  const entry = value[option.key];
  if (Array.isArray(entry)) return entry;
  return entry ? [entry] : [];
}

export function extraPrice({ values, prices }: CustomizationOption, value: string): number {
  return prices?.[values?.indexOf(value) ?? -1] ?? 0;
}

/** How many values a group takes, in the words that stand behind its label. */
export function choiceRule({ type, required, min_select, max_select }: CustomizationOption): string {
  if (type !== 'MULTI') return required ? 'required' : 'optional';
  const least = min_select ?? 0;
  const most = max_select ?? 0;
  if (least > 0 && most > 0) return least === most ? `choose ${most}` : `choose ${least}-${most}`;
  if (most > 0) return `up to ${most}`;
  return least > 0 ? `choose at least ${least}` : 'optional';
}

/** The choices after a press on one value of a group. */
export function pressChoice(
  option: CustomizationOption,
  value: CustomizationValue,
  pressed: string,
): CustomizationValue {
  const chosen = chosenValues(option, value);
  const isChosen = chosen.includes(pressed);
  if (option.type !== 'MULTI') {
    return { ...value, [option.key]: isChosen && !option.required ? '' : pressed };
  }
  const kept = isChosen ? chosen.filter((other) => other !== pressed) : [...chosen, pressed];
  return { ...value, [option.key]: option.max_select === 1 && !isChosen ? [pressed] : kept };
}

/** Whether a group has as many values as it takes. A group of one is never full: the next press replaces its value. */
export function isChoiceFull(option: CustomizationOption, chosen: string[]): boolean {
  const { type, max_select } = option;
  return type === 'MULTI' && max_select != null && max_select !== 1 && chosen.length >= max_select;
}

/** What the first incomplete group still needs, as a sentence; nothing when the choices are complete. */
export function customizationProblem(options: CustomizationOption[], value: CustomizationValue): string | undefined {
  for (const option of options) {
    const problem = groupProblem(option, value[option.key]);
    if (problem) return problem;
  }
  return undefined;
}

function groupProblem(option: CustomizationOption, entry?: string | string[]): string | undefined {
  const { label, type, required, min_select, max_select } = option;
  if (type === 'MULTI') {
    const count = Array.isArray(entry) ? entry.length : 0;
    if (count < (min_select ?? 0)) return `${label}: choose at least ${min_select}`;
    if (max_select != null && count > max_select) return `${label}: choose at most ${max_select}`;
    return undefined;
  }
  const filled = typeof entry === 'string' && entry.trim() !== '';
  return required && !filled ? `${label} is required` : undefined;
}

/** What the chosen values add to the price, in UGX. */
export function customizationExtra(options: CustomizationOption[], value: CustomizationValue): number {
  return options
    .filter(({ type }) => type !== 'TEXT')
    .flatMap((option) => chosenValues(option, value).map((chosen) => extraPrice(option, chosen)))
    .reduce((sum, price) => sum + price, 0);
}
