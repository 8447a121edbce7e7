import type { ConsumerCart } from '../../api/calls/cart';
import { validRecoveryCartId } from '../../cart/placed/validRecoveryCartId';
import { foodMoney } from '../../payments/foodMoney';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { type FoodQuote, foodCartKey, foodPriceKey, foodQuoteKey, foodTotalsAgree } from './foodKeys';

it('reads money exactly or not at all', () => {
  const read = { 0: 0, 0.5: 50, '0.05': 5, '10.10': 1010, '007': 700, '90071992547409.91': 9007199254740991 };
  for (const [text, cents] of Object.entries(read)) expect(foodMoney(text)).toBe(cents);
  expect(foodMoney(12.1)).toBe(1210);
  for (const odd of ['1.234', '1.', '.5', '-1', '+1', ' 1', '1,000', '1e3', 1e21, 0.1 + 0.2, null, true, [1]]) {
    expect(foodMoney(odd)).toBeNull();
  }
  expect(foodMoney('90071992547409.92')).toBeNull();
});

const meal = (id: string, more: object = {}) => ({
  cart_item_id: id,
  merchant_product_id: `dish-${id}`,
  merchantId: 'r1',
  productName: 'Pilau',
  isRestaurant: true,
  quantity: 1,
  price_at_add: '12000',
  ...more,
});
const cartOf = (items: object[], cart: object = {}) =>
  ({ cart: { cart_id: 'c1', version: 3, status: 'OPEN', ...cart }, items }) as ConsumerCart;

it('compares food carts whatever the order of their lines', () => {
  const key = foodCartKey(cartOf([meal('a'), meal('b')]));
  expect(key).not.toBeNull();
  expect(foodCartKey(cartOf([meal('b', { customization: [] }), meal('a')]))).toBe(key);
  expect(foodCartKey(cartOf([meal('a'), meal('b')], { version: 4 }))).not.toBe(key);
});

it.each([
  ['ordered already', cartOf([meal('a')], { status: 'ORDERED' })],
  ['without a version', cartOf([meal('a')], { version: '3' })],
  ['empty', cartOf([])],
  ['of two restaurants', cartOf([meal('a'), meal('b', { merchantId: 'r2' })])],
  ['with other goods', cartOf([meal('a'), meal('b', { isRestaurant: false })])],
  ['with an odd price', cartOf([meal('a', { price_at_add: '1.234' })])],
])('has no key for a food cart %s', (_, cart) => expect(foodCartKey(cart)).toBeNull());

const pricing = {
  currency: 'UGX',
  items_subtotal: '10000',
  discount_total: '0',
  goods_total: '10000',
  payable_before_delivery: '10000',
  tax_added_total: '0',
  tax_included_total: '0',
  promotions: [
    { code: 'B', discount_amount: '?' },
    { code: 'A', discount_amount: '500' },
  ],
} as unknown as CartPricing;

it('compares prices whatever the order of their promotions', () => {
  const key = foodPriceKey(pricing);
  expect(key).toContain('[["A",50000],["B",null]],0]');
  expect(foodPriceKey({ ...pricing, promotions: [...pricing.promotions].reverse() })).toBe(key);
  expect([{ ...pricing, currency: 'KES' }, { ...pricing, goods_total: '' }, undefined].map(foodPriceKey)).toEqual([
    null,
    null,
    null,
  ]);
});

const now = Date.parse('2026-03-02T09:00:00Z');
const quote: FoodQuote = {
  currency: 'UGX',
  mode: 'DOOR',
  items_subtotal: '10000',
  delivery_total: '2000.5',
  order_total: '12000.50',
  delivery_quote: { ref: 'q1', expires_at: '2026-03-02T09:00:00Z' },
  merchant_provided_delivery: { available: true, delivery_total: '1500' },
};

it('orders food only at a quote in force, whose totals add up', () => {
  expect(foodQuoteKey(quote, false, now)).toBeNull();
  expect(foodQuoteKey(quote, false, now - 1)).not.toBeNull();
  expect(foodQuoteKey({ ...quote, delivery_quote: { ref: '' } }, false, now)).toBeNull();
  expect(foodQuoteKey(quote, true, now)).not.toBeNull();
  expect(foodQuoteKey({ ...quote, vehicle_choice_required: true }, true, now)).toBeNull();

  expect([foodTotalsAgree(pricing, quote, false), foodTotalsAgree(pricing, quote, true)]).toEqual([true, true]);
  expect(foodTotalsAgree(pricing, { ...quote, order_total: '12000.49' }, false)).toBe(false);
  expect(foodTotalsAgree(pricing, { ...quote, merchant_provided_delivery: { available: true } }, true)).toBe(false);
});

it('tells a restaurant’s own delivery that has become dearer, and only where it is chosen', () => {
  const dearer = { ...quote, merchant_provided_delivery: { available: true, delivery_total: '2500' } };
  expect(foodQuoteKey(dearer, true, now)).not.toBe(foodQuoteKey(quote, true, now));
  expect(foodQuoteKey(dearer, false, now - 1)).toBe(foodQuoteKey(quote, false, now - 1));
});

it('keeps only ids that can stand in a path', () => {
  expect(['a'.repeat(128), 'c_1-x'].every(validRecoveryCartId)).toBe(true);
  expect(['a'.repeat(129), '', 'a b', 'a/b', 'a\n', 7].some(validRecoveryCartId)).toBe(false);
});
