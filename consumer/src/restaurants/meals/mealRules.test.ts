/*
 * Checks the rules for pricing, choosing and recognising a dish on one small menu: a required
 * size, up to two extras and a short note. Most cases change one thing in that menu or in the
 * choices, so a failure points to a single rule. Prices go in as strings of shillings and come out
 * of `mealPriceCents` in cents, but out of `mealMinimum` in shillings.
 */
import { type MealChoices, type MealOption, mealNeedsChoices } from '../../records/restaurants/mealOption';
import type { MenuDish } from '../../records/restaurants/restaurantRecord';
import { mealChoiceProblem } from './mealChoiceProblem';
import { mealMenuFresh } from './mealMenuFresh';
import { mealMinimum } from './mealMinimum';
import { mealOfferKey } from './mealOfferKey';
import { mealPriceCents } from './mealPriceCents';

const size: MealOption = {
  key: 'size',
  label: 'Size',
  type: 'CHOICE',
  required: true,
  values: ['Small', 'Large'],
  prices: [0, 3000],
};
const extras: MealOption = {
  key: 'extras',
  label: 'Extras',
  type: 'MULTI',
  required: false,
  values: ['Egg', 'Avocado', 'Cheese'],
  prices: [1000, 1500, 2000],
  min_select: 0,
  max_select: 2,
};
const note: MealOption = { key: 'note', label: 'Note', type: 'TEXT', required: false, max_length: 5 };
/**
 * The order matters to the expected messages, because the first option with a problem supplies the
 * text.
 */
const options = [size, extras, note];

/** The dish with one of its options changed, as a faulty menu might send it. */
const broken = (option: MealOption, change: object) =>
  options.map((one) => (one === option ? ({ ...one, ...change } as MealOption) : one));

it('prices a dish from its least choices, or with those made', () => {
  expect(mealPriceCents('12000', [])).toBe(1_200_000);
  // The cheapest size adds 0 and the extras require nothing, so only the half shilling shows, as
  // 50 cents.
  expect(mealPriceCents('12000.5', options)).toBe(1_200_050);
  // 12,000 + 3,000 for Large + 2,000 for Cheese + 1,000 for Egg = 18,000 shillings; the note adds
  // nothing.
  expect(mealPriceCents('12000', options, { size: 'Large', extras: ['Cheese', 'Egg'], note: 'hot' })).toBe(1_800_000);
  // Two values must be chosen here, so the least price takes the two cheapest: 12,000 + 1,000 +
  // 1,500 = 14,500 shillings.
  const twoSauces = { ...extras, min_select: 2, max_select: null };
  expect(mealPriceCents('12000', [twoSauces])).toBe(1_450_000);
  expect(mealMinimum('12000', [size, twoSauces, note])).toBe(14_500);
  expect([mealNeedsChoices(options), mealNeedsChoices([extras, note])]).toEqual([true, false]);
});

// Zero counts as no price, just like a malformed text, and "12000.505" doesn't fit into whole
// cents.
it.each(['0', '12,000', '12000.505', '-5', '', '99999999999999999'])('has no price for %j', (price) => {
  expect(mealPriceCents(price, [])).toBeNull();
});

// Each row breaks one rule. The key "extras" is then used twice, a `min_select` of 3 exceeds the
// `max_select` of 2, and a `max_select` of 4 exceeds the three values. A null in `prices` or
// `max_length` fails, although leaving the field out is allowed.
it.each([
  [size, { prices: [0] }],
  [size, { prices: null }],
  [size, { prices: [0, 0.5] }],
  [size, { values: ['Small', 'Large '] }],
  [size, { values: ['Small', 'Small'] }],
  [size, { required: undefined }],
  [size, { type: 'PICK' }],
  [size, { label: ' ' }],
  [size, { key: 'extras' }],
  [extras, { min_select: 3 }],
  [extras, { max_select: 4 }],
  [extras, { min_select: -1 }],
  [note, { max_length: null }],
  [note, { max_length: 0 }],
])('has no price when %j is changed by %j', (option, change) => {
  expect(mealPriceCents('12000', broken(option, change))).toBeNull();
  // The choices touch only the size, yet a fault in the extras or the note still leaves the dish
  // without a price.
  expect(mealPriceCents('12000', broken(option, change), { size: 'Small' })).toBeNull();
});

it.each<[MealChoices, string | null]>([
  [{}, 'Choose Size.'],
  [{ size: 'Small', sauce: 'Hot' }, 'The meal options have changed. Choose again.'],
  [{ size: 'Huge' }, 'Choose Size again.'],
  [{ size: ['Small'] }, 'Choose Size again.'],
  [{ size: 'Small', extras: 'Egg' }, 'Choose Extras again.'],
  [{ size: 'Small', extras: ['Egg', 'Egg'] }, 'Choose Extras again.'],
  [{ size: 'Small', extras: ['Egg', 'Avocado', 'Cheese'] }, 'Choose fewer options for Extras.'],
  [{ size: 'Small', note: ' spicy ' }, null],
  [{ size: 'Small', note: 'spicy!' }, 'Note: keep it under 5 characters.'],
])('%j: %s', (choices, problem) => {
  expect(mealChoiceProblem(options, choices)).toBe(problem);
  const price = mealPriceCents('12000', options, choices);
  // Small adds 0 and the note is free, so the one row without a problem costs the plain 12,000
  // shillings; each problem must also take the price away.
  expect(price).toBe(problem === null ? 1_200_000 : null);
});

it('asks for enough values, and for a note that says something', () => {
  // No entry for the extras counts as an empty list, which falls short of 1.
  expect(mealChoiceProblem([{ ...extras, min_select: 1 }], {})).toBe('Choose at least 1 for Extras.');
  expect(mealChoiceProblem([{ ...note, required: true }], { note: '  ' })).toBe('Choose Note.');
});

it('knows a dish again until something changes that its buyer should see', () => {
  const dish: MenuDish = {
    merchant_product_id: 'rolex',
    name: 'Rolex',
    price: '5000',
    sold_out: false,
    menu_price_valid: true,
    options,
  };
  // Name and photo are not part of the key. Null allergens match absent ones because
  // `JSON.stringify` writes undefined inside an array as null.
  expect(mealOfferKey({ ...dish, name: 'Rolex with two eggs', photo_url: '/a.jpg', allergens: null })).toBe(
    mealOfferKey(dish),
  );
  for (const change of [{ price: '5500' }, { sold_out: true }, { allergens: ['Egg'] }, { options: [size] }]) {
    expect(mealOfferKey({ ...dish, ...change })).not.toBe(mealOfferKey(dish));
  }
});

// The rows stand on both sides of the 60-second limit, and on both sides of the 5 seconds that an
// answer may lie ahead.
it.each([
  [0, true],
  [60_000, true],
  [60_001, false],
  [-2_000, true], // the server's clock is known to about a second
  [-10_000, false],
])('a menu of %d ms ago is fresh: %s', (age, fresh) => {
  // `now` is fixed and passed in, so the real clock has no part in the result.
  const now = Date.parse('2026-05-01T10:00:00Z');
  expect(mealMenuFresh(new Date(now - age).toISOString(), true, now)).toBe(fresh);
  expect(mealMenuFresh(new Date(now - age).toISOString(), false, now)).toBe(false);
  // An unreadable date gives an age of NaN, for which both comparisons are false.
  expect(mealMenuFresh('soon', true, now)).toBe(false);
});
