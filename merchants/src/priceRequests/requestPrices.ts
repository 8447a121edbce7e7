import { amountToType } from '@marevo/ui';
import type { MerchantPriceRequest, PriceRequestLine } from '../records/PriceRequest';
import { priceInCents, TOO_MANY_CENTS } from '../shared/priceInCents';

/** The price that the user typed for one selling unit of each product, by its `merchant_product_id`. */
export type TypedPrices = Readonly<Record<string, string>>;

/** The goods at their latest prices, or as they were asked for. */
export const linesOf = ({ lines, quotes }: MerchantPriceRequest): readonly PriceRequestLine[] =>
  quotes.at(-1)?.lines ?? lines;

/** The price for one selling unit that a field shows: the typed one, otherwise the latest. */
export const priceText = ({ merchant_product_id, unit_price }: PriceRequestLine, typed: TypedPrices): string =>
  typed[merchant_product_id] ?? amountToType(unit_price);

/** What all goods cost together, in whole cents; undefined until each has a price. */
export function goodsTotal(lines: readonly PriceRequestLine[], typed: TypedPrices): number | undefined {
  const prices = lines.map((line) => (priceInCents(priceText(line, typed)) ?? Number.NaN) * line.quantity);
  const total = prices.reduce((sum, price) => sum + price, 0);
  return total > 0 && total < TOO_MANY_CENTS ? total : undefined;
}
