/*
 * Tests the cart from its state changes to the parsing of requests and server reviews, and the
 * money arithmetic beneath them. State changes are pure, so each test passes one cart on to the
 * next call. A refused change must return the same object, which is why those cases use toBe and
 * not toEqual.
 */
import type { FarmListingPreview } from '../product/farmListing';
import { parseFarmCartRequest } from './farmCartRequest';
import { hasFarmLineChanged, parseFarmCartReview } from './farmCartReview';
import {
  addFarmCart,
  canAddFarmCart,
  changeFarmCart,
  emptyFarmCart,
  type FarmCartState,
  parseFarmQuantityInput,
  stepFarmCart,
} from './farmCartState';
import { farmMoneyMinor, formatFarmMoney } from './farmMoney';

const product = (listingId: string, more: Partial<FarmListingPreview> = {}): FarmListingPreview => ({
  vertical: 'FARM',
  status: 'STAGED',
  merchant_product_id: listingId,
  group_id: null,
  city_id: null,
  name: 'Maize seed',
  merchant_name: 'Jinja Farm Supplies',
  merchant_city: 'Jinja',
  price: 16_000,
  availability: 'IN_STOCK',
  photos: ['/seed.webp'],
  pack: { quantity: 2, unit: 'KG' },
  brand: null,
  condition: null,
  ...more,
});

/**
 * Takes the cart first and the id second, so it can also serve as a reducer over a list of ids.
 */
const add = (cart: FarmCartState, listingId: string) => addFarmCart(cart, { listingId }, product(listingId));
const quantities = (cart: FarmCartState) => cart.lines.map(({ request }) => [request.listingId, request.quantity]);

it('adds a product once and raises it afterwards, as it was first noted', () => {
  const once = addFarmCart(
    emptyFarmCart,
    { listingId: 'a', groupId: 'farm-seeds' },
    product('a', { group_id: 'farm-seeds' }),
  );
  // This scope has no group and the product's group_id is null, so the two agree and the add is
  // accepted. As the listing is already there, only its quantity rises: the first group and the
  // price of 16,000 stay.
  const twice = addFarmCart(once, { listingId: 'a' }, product('a', { price: 17_000 }));
  expect(twice.revision).toBe(2);
  expect(twice.lines).toEqual([
    {
      request: { listingId: 'a', groupId: 'farm-seeds', quantity: 2 },
      name: 'Maize seed',
      merchant: 'Jinja Farm Supplies',
      merchantCity: 'Jinja',
      photo: '/seed.webp',
      pack: { quantity: 2, unit: 'KG' },
      price: 16_000,
    },
  ]);
  // The scope asks for b but the product is a, so nothing may be added.
  expect(addFarmCart(once, { listingId: 'b' }, product('a'))).toBe(once);
});

it('holds twelve products and ten thousand of each', () => {
  const full = Array.from({ length: 12 }, (_, index) => `p${index}`).reduce(add, emptyFarmCart);
  // The limit of twelve counts lines, so a thirteenth product is refused while p3, already in the
  // cart, can still go from 1 to 2.
  expect(add(full, 'one-more')).toBe(full);
  expect(quantities(add(full, 'p3'))[3]).toEqual(['p3', 2]);
  const most = changeFarmCart(full, 'p3', 10_000);
  expect(canAddFarmCart(most, 'p3')).toBe(false);
  // The step would give 10,001, which is no valid quantity.
  expect(stepFarmCart(most, 'p3', 1)).toBe(most);
});

it('counts every tap, keeps the last one of a product, and notes only real changes', () => {
  const two = stepFarmCart(add(add(emptyFarmCart, 'a'), 'b'), 'a', 1);
  const one = stepFarmCart(two, 'a', -1);
  expect(quantities(one)).toEqual([
    ['a', 1],
    ['b', 1],
  ]);
  // Stepping stops at 1. Only an explicit change to 0, as tested below, removes a line.
  expect(stepFarmCart(one, 'a', -1)).toBe(one);
  // 1 is refused because it is the present quantity, the others because they are not whole numbers
  // from 1 to 10,000.
  for (const same of [1, 1.5, -1, 10_001]) expect(changeFarmCart(one, 'a', same)).toBe(one);
  expect(changeFarmCart(one, 'c', 2)).toBe(one);
  expect(quantities(changeFarmCart(one, 'a', 0))).toEqual([['b', 1]]);
  expect(['00012', '0', '10001', '1e3', '', '2.5'].map(parseFarmQuantityInput)).toEqual([
    12,
    null,
    null,
    null,
    null,
    null,
  ]);
});

it('reads a request to check a cart', () => {
  const line = { listingId: 'a', quantity: 2, cityId: 'kla' };
  expect(parseFarmCartRequest({ lines: [line] })).toEqual([line]);
  // In turn: no lines, the same listing twice, an unknown key, a group id without its "farm-"
  // prefix, and a bare array in place of the body.
  const bad = [
    { lines: [] },
    { lines: [line, line] },
    { lines: [line], more: 1 },
    { lines: [{ ...line, groupId: 'x' }] },
    [line],
  ];
  for (const body of bad)
    expect(() => parseFarmCartRequest(body)).toThrow('Choose valid quantities in your Farm cart.');
});

const asked = [
  { listingId: 'a', quantity: 3 },
  { listingId: 'b', quantity: 1, groupId: 'farm-seeds' },
];
const names = { name: 'Seed', merchant_name: 'Shop', merchant_city: null, pack: null };
/**
 * 3 at 1,250 make 3,750; with the 5 of the second line the goods come to 3,755.
 */
const checkedA = { ...asked[0], state: 'CHECKED', ...names, unit_minor: 1250, total_minor: 3750 };
const checkedB = { ...asked[1], state: 'CHECKED', ...names, unit_minor: 5, total_minor: 5 };
const reply = { vertical: 'FARM', status: 'STAGED', delivery_minor: null, payable_minor: null };

it('reads what the server says about a cart', () => {
  const all = { ...reply, lines: [checkedA, checkedB], goods_minor: 3755 };
  expect(parseFarmCartReview(all, asked)).toEqual(all);
  // A refused line carries only what was asked and its state, and one such line makes the goods
  // total null.
  const some = { ...reply, lines: [checkedA, { ...asked[1], state: 'NOT_ENOUGH' }], goods_minor: null };
  expect(parseFarmCartReview(some, asked)).toEqual(some);
});

// Each row spoils one aspect of a valid answer. The total of 3,751 comes with a matching sum of
// 3,756, so that only the check of the line itself can catch it. The state "toString" exists on
// every plain object by inheritance, and must not pass for a known problem. A null group differs
// from one that was left out.
it.each([
  ['lines in another order', { lines: [checkedB, checkedA] }],
  ['a line too few', { lines: [checkedA] }],
  ['a group where none was sent', { lines: [{ ...checkedA, groupId: null }, checkedB] }],
  ['a total that is a hundredth off', { lines: [{ ...checkedA, total_minor: 3751 }, checkedB], goods_minor: 3756 }],
  ['a wrong sum', { goods_minor: 3754 }],
  ['a sum in spite of a problem', { lines: [checkedA, { ...asked[1], state: 'UNAVAILABLE' }], goods_minor: 3750 }],
  ['an unknown state', { lines: [checkedA, { ...checkedB, state: 'toString' }] }],
  ['a delivery fee', { delivery_minor: 0 }],
])('refuses a review with %s', (_, part) => {
  const answer = { ...reply, lines: [checkedA, checkedB], goods_minor: 3755, ...part };
  expect(() => parseFarmCartReview(answer, asked)).toThrow('Could not check your Farm cart.');
});

it('refuses sums that a number can’t hold', () => {
  // The unit price is still a safe integer, but three times 2 ** 52 is not. The line total
  // therefore throws its own message before any sums are compared.
  const huge = { ...checkedA, unit_minor: 2 ** 52, total_minor: 3 * 2 ** 52 };
  expect(() => parseFarmCartReview({ ...reply, lines: [huge, checkedB], goods_minor: 1 }, asked)).toThrow(
    'Choose a smaller quantity.',
  );
});

it('notices a new price or pack, whatever the order of its fields', () => {
  const line = { price: 2500, pack: { quantity: 2, unit: 'KG' as const } };
  const pack = { unit: 'KG' as const, quantity: 2 };
  expect(hasFarmLineChanged(line, { unit_minor: 250_000, pack })).toBe(false);
  // 2,499.99 shillings are 249,999 hundredths, one less than the checked price.
  expect(hasFarmLineChanged({ ...line, price: 2499.99 }, { unit_minor: 250_000, pack })).toBe(true);
  expect(hasFarmLineChanged(line, { unit_minor: 250_000, pack: null })).toBe(true);
});

it('counts and writes money in hundredths', () => {
  expect(['12.5', '0.05', '100'].map(farmMoneyMinor)).toEqual([1250, 5, 10_000]);
  // The pattern in farmMoneyMinor lets "1." and "1.234" through, so their refusal rests on
  // exactHundredths; the other texts fail the pattern already.
  for (const text of ['', '01', '1.', '1.234', '-1', '1,000'])
    expect(() => farmMoneyMinor(text)).toThrow('Invalid price.');
  expect([1_500_000, 1_234_505, 50].map(formatFarmMoney)).toEqual(['UGX 15,000', 'UGX 12,345.05', 'UGX 0.50']);
});
