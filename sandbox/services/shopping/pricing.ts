import type { Cart } from '../../records/cart';

/** Percent off, by code. */
const PROMO_CODES: Record<string, { name: string; percent: number }> = {
  KARIBU: { name: 'Welcome to Marevo', percent: 10 },
};

export const isPromoCode = (code: string) => code in PROMO_CODES;

/** What the cart costs before delivery. Money is decimal text. */
export function cartPricing({ lines, promoCodes }: Cart) {
  const items = lines.reduce((total, { price, quantity }) => total + price * quantity, 0);
  const promotions = promoCodes.flatMap((code) => {
    const promo = PROMO_CODES[code];
    return promo ? [{ code, name: promo.name, off: Math.round((items * promo.percent) / 100) }] : [];
  });
  const discount = promotions.reduce((total, { off }) => total + off, 0);
  return {
    currency: 'UGX',
    items_subtotal: String(items),
    discount_total: String(discount),
    goods_total: String(items - discount),
    payable_before_delivery: String(items - discount),
    tax_added_total: '0',
    tax_included_total: '0',
    promotions: promotions.map(({ code, name, off }) => ({
      code,
      name,
      validity: 'Valid for this order',
      discount_amount: String(off),
    })),
    removed_promotions: [],
    max_promo_codes: 1,
    taxes: [],
    tax_note: 'Prices include taxes.',
    rewards: null,
  };
}
