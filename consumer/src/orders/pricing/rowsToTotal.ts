import { formatUgx } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import type { OrderPricing } from '../../records/orders/orderPricing';
import { wholePricing } from './orderPricingQuery';

interface OrderSum {
  /** What the goods and their delivery cost, in hundredths. */
  prices: number;
  total: string;
  pricing?: OrderPricing;
}

/** What leads from the prices of an order to another total: promo codes, taxes that were added, and what else was taken off. */
export function rowsToTotal({ prices, total, pricing }: OrderSum) {
  const { promotions, taxes } = wholePricing(pricing) ?? {};
  const added = taxes?.filter(({ included_in_price }) => !included_in_price) ?? [];
  const codes = promotions ?? [];
  const others =
    prices +
    added.reduce((sum, { tax_amount }) => sum + hundredths(tax_amount), 0) -
    codes.reduce((sum, { discount_amount }) => sum + hundredths(discount_amount), 0) -
    hundredths(total);
  return [
    ...codes.map(({ code, discount_amount }) => ({
      label: `Promo code ${code}`,
      value: `−${formatUgx(discount_amount)}`,
    })),
    ...added.map(({ tax_type, rate_percent, tax_amount }) => ({
      label: `${tax_type} (${rate_percent}%)`,
      value: formatUgx(tax_amount),
    })),
    // Before the codes and taxes are known, it would name them so.
    ...(promotions && others > 0 ? [{ label: 'Other discounts', value: `−${formatUgx(others / 100)}` }] : []),
    { label: 'Total', value: formatUgx(total) },
  ];
}
