/*
 * Reads the pack size of a building material and words what a number of packs holds. Values that
 * are missing or out of range become null, so callers have nothing to show instead of a wrong
 * amount.
 */
import { codeWords, formatNumber, lookUp, typedCount } from '@marevo/ui';
import type { PackSize, PackUnit } from '../records/goods/packSize';

const UNIT_WORD: Record<PackUnit, string> = { KG: 'kg', G: 'g', L: 'L', ML: 'ml', UNIT: 'pieces' };

const MAX_PACK = 9_999_999.999;
export const MAX_BUILD_QUANTITY = 999;

/** The pack of a building material from its raw fields. */
export function buildPurchase({ pack_unit, pack_quantity }: Record<string, unknown>): { pack: PackSize | null } {
  const quantity = typeof pack_quantity === 'string' ? Number(pack_quantity) : pack_quantity;
  // Asks for own keys, so that a name such as "toString" does not pass as a unit.
  const isUnit = typeof pack_unit === 'string' && Object.hasOwn(UNIT_WORD, pack_unit);
  const isPack = isUnit && typeof quantity === 'number' && quantity > 0 && quantity <= MAX_PACK;
  return { pack: isPack ? { quantity, unit: pack_unit as PackUnit } : null };
}

/** What so many items hold together, such as "1,250 kg". */
export function buildContents(pack: PackSize | null | undefined, quantity = 1): string | null {
  if (!pack || !Number.isInteger(quantity) || quantity < 1 || quantity > MAX_BUILD_QUANTITY) return null;
  // Rounds to three decimals against floating-point remains: three packs of 0.1 give 0.3, not
  // 0.30000000000000004.
  const total = Math.round(pack.quantity * quantity * 1000) / 1000;
  const unit = lookUp(UNIT_WORD, pack.unit) ?? codeWords(pack.unit);
  return `${formatNumber(total, 3)} ${pack.unit === 'UNIT' && total === 1 ? 'piece' : unit}`;
}

/** A typed number of items from 1 to 999. */
export function parseBuildQuantity(typed: string): number | null {
  // Text that gives NaN fails both comparisons and so becomes null.
  const quantity = Number(typedCount(typed));
  return quantity >= 1 && quantity <= MAX_BUILD_QUANTITY ? quantity : null;
}
