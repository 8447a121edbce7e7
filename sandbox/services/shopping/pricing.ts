import type { Cart } from '../../records/cart';
import { stateOf, type World } from '../../server/World';
import { saleOf } from './marketplace';

/** What each code takes off, in percent. Some codes need goods worth at least `from` shillings. */
const PROMO_CODES: Record<string, { name: string; percent: number; from?: number }> = {
  KARIBU: { name: 'Welcome to Marevo', percent: 10 },
  SOMA: { name: 'Back to school', percent: 15, from: 100_000 },
};

export const isPromoCode = (code: string) => code in PROMO_CODES;

export const goodsIn = ({ lines }: { lines: readonly Pick<Cart['lines'][number], 'price' | 'quantity'>[] }) =>
  lines.reduce((total, { price, quantity }) => total + price * quantity, 0);

export const SHILLINGS_PER_POINT = 10;

/** Points pay for a fifth of the goods at most. */
export const mostPoints = (cart: Cart) => Math.floor(goodsIn(cart) / 5 / SHILLINGS_PER_POINT);

export const appliedPoints = (cart: Cart) => Math.min(cart.points, mostPoints(cart));

/** Why the goods of a cart are too few for a code; nothing if they are enough. */
export function promoProblem(cart: Cart, code: string): string | undefined {
  const { from = 0 } = PROMO_CODES[code] ?? {};
  return goodsIn(cart) < from ? `This code is for goods worth UGX ${from.toLocaleString('en-UG')} or more.` : undefined;
}

/** Whether some shops name their prices without the tax; none in most worlds. */
export const vatIn = stateOf(() => ({ isAdded: false }));

/** Whether a shop is one of them. Paid orders ask this, too: the tax in them doesn't depend on their world. */
export const addsVat = (shopId: string) => shopId === 'kabalagala-builders';
const VAT_PERCENT = 18;

/** The tax that a shop has added, as buyers read it. */
export const addedTaxes = (amount: number) =>
  amount > 0
    ? [{ tax_type: 'VAT', rate_percent: VAT_PERCENT, included_in_price: false, tax_amount: String(amount) }]
    : [];

/** What the cart costs before delivery. Money is decimal text. */
export function cartPricing(world: World, cart: Cart) {
  const { promoCodes } = cart;
  const items = goodsIn(cart);
  const refused = promoCodes.flatMap((code) => {
    const message = promoProblem(cart, code);
    return message ? [{ code, message }] : [];
  });
  const promotions = promoCodes.flatMap((code) => {
    const promo = PROMO_CODES[code];
    if (!promo || refused.some((one) => one.code === code)) return [];
    return [{ code, name: promo.name, off: Math.round((items * promo.percent) / 100) }];
  });
  const discount = promotions.reduce((total, { off }) => total + off, 0);
  const goods = items - discount - appliedPoints(cart) * SHILLINGS_PER_POINT;
  const taxed = cart.lines.filter(({ offerId }) => vatIn(world).isAdded && addsVat(saleOf(world, offerId).shop.id));
  const tax = items && Math.round((goodsIn({ lines: taxed }) * goods * VAT_PERCENT) / (items * 100));
  return {
    currency: 'UGX',
    items_subtotal: String(items),
    discount_total: String(discount),
    goods_total: String(goods),
    payable_before_delivery: String(goods + tax),
    tax_added_total: String(tax),
    tax_included_total: '0',
    promotions: promotions.map(({ code, name, off }) => ({
      code,
      name,
      validity: 'Valid for this order',
      discount_amount: String(off),
    })),
    removed_promotions: refused,
    max_promo_codes: 1,
    taxes: addedTaxes(tax),
    tax_note: tax ? 'All other prices include taxes.' : 'Prices include taxes.',
  };
}
