import { formatUgx } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import type { OrderRewards } from '../../records/orders/orderExtras';
import type { OrderPricing } from '../../records/orders/orderPricing';
import { wholePricing } from './orderPricingQuery';

interface OrderSum {
  /** What the goods and their delivery cost, in hundredths. */
  prices: number;
  total: string;
  pricing?: OrderPricing;
  rewards?: OrderRewards | null;
}

const addedTaxes = (pricing?: OrderPricing) =>
  wholePricing(pricing)?.taxes.filter(({ included_in_price }) => !included_in_price) ?? [];

/**
 * What was taken off beside promo codes, such as points. Undefined until the codes and taxes are known, which would
 * otherwise count as such.
 */
export function otherDiscounts({ prices, total, pricing, rewards }: OrderSum) {
  const { promotions } = wholePricing(pricing) ?? {};
  const others =
    prices +
    addedTaxes(pricing).reduce((sum, { tax_amount }) => sum + hundredths(tax_amount), 0) -
    (promotions ?? []).reduce((sum, { discount_amount }) => sum + hundredths(discount_amount), 0) -
    hundredths(total);
  if (!promotions || others <= 0) return undefined;
  const hasUsedPoints = rewards?.entries?.some(({ points }) => points < 0);
  return { label: hasUsedPoints ? 'Marevo Points' : 'Other discounts', value: `−${formatUgx(others / 100)}` };
}

/** What leads from the prices of an order to another total: promo codes, taxes that were added, and what else was taken off. */
export function rowsToTotal(sum: OrderSum) {
  const codes = wholePricing(sum.pricing)?.promotions ?? [];
  const others = otherDiscounts(sum);
  return [
    ...codes.map(({ code, discount_amount }) => ({
      label: `Promo code ${code}`,
      value: `−${formatUgx(discount_amount)}`,
    })),
    ...addedTaxes(sum.pricing).map(({ tax_type, rate_percent, tax_amount }) => ({
      label: `${tax_type} (${rate_percent}%)`,
      value: formatUgx(tax_amount),
    })),
    ...(others ? [others] : []),
    { label: 'Total', value: formatUgx(sum.total) },
  ];
}
