/** One group of choices that a product is sold with, as the offer sends it. */
export interface CustomizationOption {
  key: string;
  label: string;
  /** "TEXT" is typed, "MULTI" takes several values; "CHOICE" and any other type take one. */
  type: string;
  required?: boolean;
  values?: string[];
  /** Extra price in UGX of the value at the same position in `values`; a missing one is 0. */
  prices?: number[];
  min_select?: number | null;
  max_select?: number | null;
  max_length?: number | null;
}

/** The buyer's choices by group key: a list for a "MULTI" group, else a text. They go to the cart unchanged. */
export type CustomizationValue = Record<string, string | string[]>;

export function chosenValues(option: CustomizationOption, value: CustomizationValue): string[] {
  const entry = value[option.key];
  if (Array.isArray(entry)) return entry;
  return entry ? [entry] : [];
}

export function extraPrice({ values, prices }: CustomizationOption, value: string): number {
  return prices?.[values?.indexOf(value) ?? -1] ?? 0;
}
