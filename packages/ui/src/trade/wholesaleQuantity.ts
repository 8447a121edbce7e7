import { typedCount } from '../controls/inputs/typedCount';

/** The most trade units that anyone may ask for. */
export const MAX_QUANTITY = 1_000_000;

const QUICK_QUANTITIES = [5, 10, 20, 25, 50, 100, 200, 500, 1000];

/** The quantities in which a shop sells what it offers, in trade units. */
export interface QuantityLimits {
  minimum: number;
  /** How many units make a group, if the shop sells only whole groups. */
  multiple?: number | null;
  stock: number;
}

const isWhole = (value: number, least: number) => Number.isSafeInteger(value) && value >= least;

/** Why a typed quantity can't be ordered, or null. */
export function buyingQuantityProblem(typed: string, { minimum, multiple, stock }: QuantityLimits): string | null {
  const count = typedCount(typed);
  if (!count) return 'Enter a whole number.';
  const step = multiple ?? 1;
  if (!isWhole(minimum, 1) || !isWhole(stock, 0) || !isWhole(step, 1)) {
    return 'Stock details are not available. Check again.';
  }
  const quantity = Number(count);
  if (!isWhole(quantity, minimum) || quantity > MAX_QUANTITY) return `Choose at least ${minimum} (up to 1,000,000).`;
  if (quantity % step !== 0) return `Choose groups of ${step}.`;
  return quantity > stock ? `Only ${stock} available now.` : null;
}

/** Quantities to offer as buttons, smallest first. */
export const wholesaleQuantityChoices = (limits: QuantityLimits): number[] =>
  [...new Set([limits.minimum, ...QUICK_QUANTITIES])]
    .filter((quantity) => buyingQuantityProblem(String(quantity), limits) === null)
    .sort((one, other) => one - other);

/** What one piece of a trade unit costs, not rounded. */
export function estimatedPiecePrice(unitPrice: string | number, pieces: number | null | undefined): number | null {
  const price = typeof unitPrice === 'string' && unitPrice.trim() === '' ? Number.NaN : Number(unitPrice);
  const isUsable = typeof pieces === 'number' && isWhole(pieces, 1) && Number.isFinite(price) && price >= 0;
  return isUsable ? price / pieces : null;
}
