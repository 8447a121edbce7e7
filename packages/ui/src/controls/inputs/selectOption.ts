export interface SelectOption {
  /** Unique in its list. */
  value: string;
  label: string;
}

/** The options whose label contains the search text, in their own order. */
export function matchingOptions(options: readonly SelectOption[], search: string): readonly SelectOption[] {
  const query = search.trim().toLowerCase();
  return query ? options.filter(({ label }) => label.toLowerCase().includes(query)) : options;
}
