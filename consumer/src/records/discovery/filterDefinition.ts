/** A filter that the server offers for a list of goods. */
export interface FilterDefinition {
  /** "price" marks the price. */
  key: string;
  label: string;
  type: 'RANGE' | 'TEXT' | 'OPTIONS' | 'OPTIONS_SINGLE' | 'TOGGLE';
  /** The query key of the chosen value. */
  param?: string;
  /** Those of a range's bounds; either may be missing. */
  param_min?: string;
  param_max?: string;
  min?: number;
  max?: number;
  unit?: string;
  options?: readonly { value: string; label: string; count?: number }[] | null;
}

/** The chosen values by query key. A key without a value is not there. */
export type FilterValues = Readonly<Record<string, string>>;
