import type { Cart } from '../../records/cart';

/** Percent off, by code. */
const PROMO_CODES: Record<string, { name: string; percent: number }> = {
  KARIBU: { name: 'Welcome to Marevo', percent: 10 },
};

export const isPromoCode = (code: string) => code in PROMO_CODES;

const goodsIn = ({ lines }: Cart) => lines.reduce((total, { price, quantity }) => total + price * quantity, 0);

export const SHILLINGS_PER_POINT = 10;

/** Points pay for a fifth of the goods at most. */
export const mostPoints = (cart: Cart) => Math.floor(goodsIn(cart) / 5 / SHILLINGS_PER_POINT);

export const appliedPoints = (cart: Cart) => Math.min(cart.points, mostPoints(cart));

/** What the cart costs before delivery. Money is decimal text. */
export function cartPricing(cart: Cart) {
  const { promoCodes } = cart;
  const items = goodsIn(cart);
  const promotions = promoCodes.flatMap((code) => {
    const promo = PROMO_CODES[code];
    return promo ? [{ code, name: promo.name, off: Math.round((items * promo.percent) / 100) }] : [];
  });
  const discount = promotions.reduce((total, { off }) => total + off, 0);
  const payable = items - discount - appliedPoints(cart) * SHILLINGS_PER_POINT;
  return {
    currency: 'UGX',
    items_subtotal: String(items),
    discount_total: String(discount),
    goods_total: String(payable),
    payable_before_delivery: String(payable),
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
  };
}
