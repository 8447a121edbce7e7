/** A filter that the server offers for a list of goods. */
export interface FilterDefinition {
  /** "price" for the filter by price. */
  key: string;
  label: string;
  type: 'RANGE' | 'TEXT' | 'OPTIONS' | 'OPTIONS_SINGLE' | 'TOGGLE';
  /** The name of the query parameter for the chosen value. */
  param?: string;
  /** For a range, the names of the parameters for its two bounds. Either may be missing. */
  param_min?: string;
  param_max?: string;
  min?: number;
  max?: number;
  unit?: string;
  options?: readonly { value: string; label: string; count?: number }[] | null;
}

/** The chosen value for each query parameter. Parameters without a value are left out. */
export type FilterValues = Readonly<Record<string, string>>;
