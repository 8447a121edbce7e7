const LABELS: Partial<Record<string, string>> = {
  RELEVANCE: 'Best match',
  PRICE_ASC: 'Cheapest first',
  PRICE_DESC: 'Most expensive first',
  RATING: 'Highest rated',
  POPULARITY: 'Most popular',
};

/** The name of an order of goods; the server's own for one that we don't know. */
export const shoppingSortLabel = (value: string, label: string): string => LABELS[value] ?? label;
