export interface CompareCardProps {
  /** Compares this product of the catalogue; else the buyer names the goods. */
  product?: { id: string; name: string; quantity: number };
}

/** What different shops ask for the same goods. */
export const CompareCard = (_: CompareCardProps) => null;
