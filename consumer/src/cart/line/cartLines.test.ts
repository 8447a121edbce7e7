/*
 * Checks the small functions that sort cart lines by kind, and the keys by which a reviewed cart
 * is recognised again. `line` and `part` build the least that these functions read.
 */
import type { CartItem, ConsumerCart } from '../../api/calls/cart';
import { cartReviewKey, partsReviewSignature } from '../../checkout/model/reviewKeys';
import { requiresBuildReview } from '../requiresBuildReview';
import { hasPartsPurchase, partsPurchaseTitle } from './hasPartsPurchase';
import { canOfferCheckoutAlternative, healthCartFacts } from './healthLines';

/**
 * `more` is spread last, so a test can replace a default such as the price.
 */
const line = (id: string, more: object = {}) =>
  ({ cart_item_id: id, merchant_product_id: id, quantity: 1, price_at_add: '100', ...more }) as CartItem;
const part = (id: string, model = 'Corolla') =>
  line(id, {
    merchantId: 's1',
    motors_purchase: {
      compatibility: {
        evidence: 'SELLER_DECLARED',
        fit_verified: false,
        profile: { mode: 'VEHICLE', primary_fields: ['model'] },
        facts: { model },
      },
    },
  });

it('tells parts, building materials and health products apart', () => {
  // A purchase of null counts as no part, and a cart without items has none.
  expect([{ items: [line('a', { motors_purchase: null })] }, { items: [part('a')] }, {}].map(hasPartsPurchase)).toEqual(
    [false, true, false],
  );
  // One ordinary line is enough to lose the parts title. The empty list needs its own check in the
  // code, as `every` is true for it.
  expect([
    partsPurchaseTitle([part('a')]),
    partsPurchaseTitle([part('a'), line('b')], true),
    partsPurchaseTitle([]),
  ]).toEqual(['Spare parts order', 'Personal items order', 'Your order']);
  const build = { items: [line('a', { build_purchase: null })] } as ConsumerCart;
  expect([requiresBuildReview(build, true), requiresBuildReview(build, false)]).toEqual([true, false]);
  const health = line('a', {
    health_purchase: {
      facts: [
        { label: 'Strength', value: '500 mg' },
        { label: 'Form', value: ' ' },
      ],
    },
  });
  // "Form" is dropped because its value is only a space.
  expect(healthCartFacts(health)).toEqual(['Strength: 500 mg']);
  const cake = line('cake', { customization: [{ label: 'Words', value: 'Well done' }] });
  const lines = [health, cake, line('b', { customization: [] })];
  // `a` is a health product and `cake` has a choice. `b` passes because its list of choices is
  // empty, and `c` matches no line at all.
  expect(['a', 'cake', 'b', 'c'].map((id) => canOfferCheckoutAlternative(lines, id))).toEqual([
    false,
    false,
    true,
    false,
  ]);
});

it('notices every change of a reviewed cart, and no mere change of order', () => {
  const key = (...items: CartItem[]) => cartReviewKey({ cart: { cart_id: 'c', version: 1 }, items });
  expect(key(line('a'), line('b'))).toBe(key(line('b'), line('a')));
  // Prices are compared as written here: "100" and "100.0" are the same amount but give different
  // keys.
  expect(key(line('a'))).not.toBe(key(line('a', { price_at_add: '100.0' })));
  // Line `c` is no part, so it leaves the signature of the parts unchanged.
  expect(partsReviewSignature([part('a'), line('c'), part('b')])).toBe(partsReviewSignature([part('b'), part('a')]));
  expect(partsReviewSignature([part('a')])).not.toBe(partsReviewSignature([part('a', 'Premio')]));
  expect([cartReviewKey(null), partsReviewSignature([line('a')])]).toEqual(['[null,null,[]]', '[]']);
});
