const MOST_UNITS = 50;

/** Whether an offer may go straight into the cart. Otherwise its quantity is chosen on its own page. */
export function assistantCardCanAdd(unitsNeeded: unknown, quantityFit?: string | null): boolean {
  if (quantityFit && quantityFit !== 'NOT_REQUESTED' && quantityFit !== 'EXACT') return false;
  if (unitsNeeded === undefined) return quantityFit !== 'EXACT';
  return Number.isInteger(unitsNeeded) && Number(unitsNeeded) >= 1 && Number(unitsNeeded) <= MOST_UNITS;
}
