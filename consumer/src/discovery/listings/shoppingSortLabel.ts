const LABELS: Partial<Record<string, string>> = {
  RELEVANCE: 'Best match',
  PRICE_ASC: 'Cheapest first',
  PRICE_DESC: 'Most expensive first',
  RATING: 'Highest rated',
  POPULARITY: 'Most popular',
};

/** The name of a sort order: ours, or the server's if we have none. */
export const shoppingSortLabel = (value: string, label: string): string => LABELS[value] ?? label;
