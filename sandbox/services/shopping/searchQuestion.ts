import type { World } from '../../server/World';
import { findSales } from './goods';
import type { Sale } from './marketplace';
import type { readSearch } from './readSearch';
import { packInName } from './specialGoods';

/** Grams or millilitres, so that 500 g and 1 kg can be compared. */
const UNITS: Partial<Record<string, { of: string; times: number }>> = {
  KG: { of: 'weight', times: 1_000 },
  G: { of: 'weight', times: 1 },
  L: { of: 'volume', times: 1_000 },
  LITRE: { of: 'volume', times: 1_000 },
  ML: { of: 'volume', times: 1 },
};

/** How many packs make up the amount; undefined if a pack names no such amount. */
export function packsFor({ product }: Sale, { amount, unit }: { amount: number; unit: string }): number | undefined {
  const pack = packInName(product);
  const [wanted, held] = [UNITS[unit], UNITS[pack?.unit ?? '']];
  if (!pack || !wanted || wanted.of !== held?.of) return undefined;
  return (amount * wanted.times) / (pack.quantity * held.times);
}

const SOME = 3;
const namesOf = (sales: Sale[]) => [...new Set(sales.map(({ product }) => product.name))].slice(0, SOME);

/** What a search asks back because its words are unclear, or name something that nobody sells. */
export function searchQuestion(
  world: World,
  { choices, intent, words, unsoldBrand }: ReturnType<typeof readSearch>,
  { vertical, sales }: { vertical: string; sales: Sale[] },
) {
  if (choices && vertical === 'SHOP') return { reason: 'AMBIGUOUS_PRODUCT', choices };
  if (unsoldBrand) {
    const others = findSales(world, { vertical, q: words.replace(unsoldBrand, '') });
    return { reason: 'BRAND_NOT_FOUND', choices: namesOf(others) };
  }
  const { quantity } = intent;
  if (!quantity || !UNITS[quantity.unit] || sales.length === 0) return undefined;
  const packs = sales.map((sale) => packsFor(sale, quantity));
  if (packs.some(Number.isInteger)) return undefined;
  const [department = ''] = (sales[0]?.product.categoryId ?? '').split('--');
  const others = findSales(world, { vertical }).filter(
    (sale) => sale.product.categoryId.startsWith(department) && Number.isInteger(packsFor(sale, quantity)),
  );
  return {
    reason: packs.some(Number.isFinite) ? 'AMOUNT_NOT_AVAILABLE' : 'PACK_SIZE_UNKNOWN',
    choices: namesOf(others),
  };
}
