import { buyingQuantityProblem, estimatedPiecePrice, wholesaleQuantityChoices } from './wholesaleQuantity';

const dozens = { minimum: 12, multiple: 12, stock: 100 };
const NO_DETAILS = 'Stock details are not available. Check again.';

it.each([
  [' 24 ', dozens, null],
  ['12.5', dozens, 'Enter a whole number.'],
  ['-3', dozens, 'Enter a whole number.'],
  ['', { minimum: 0, stock: 1 }, 'Enter a whole number.'],
  ['0', { minimum: 1, stock: 9 }, 'Choose at least 1 (up to 1,000,000).'],
  ['1000001', { minimum: 1, stock: 2_000_000 }, 'Choose at least 1 (up to 1,000,000).'],
  ['99999999999999999999', { minimum: 1, stock: 9 }, 'Choose at least 1 (up to 1,000,000).'],
  ['30', dozens, 'Choose groups of 12.'],
  ['48', { ...dozens, stock: 36 }, 'Only 36 available now.'],
  ['7', { minimum: 1, multiple: null, stock: 7 }, null],
  ['5', { minimum: 0, stock: 9 }, NO_DETAILS],
  ['5', { minimum: 1, stock: -1 }, NO_DETAILS],
  ['5', { minimum: 1, multiple: 0, stock: 9 }, NO_DETAILS],
])('judges %j of %j', (typed, limits, problem) => expect(buyingQuantityProblem(typed, limits)).toBe(problem));

it('offers quantities that the shop sells, each once', () => {
  expect(wholesaleQuantityChoices({ ...dozens, stock: 600 })).toEqual([12]);
  expect(wholesaleQuantityChoices({ minimum: 20, stock: 1000 })).toEqual([20, 25, 50, 100, 200, 500, 1000]);
  expect(wholesaleQuantityChoices({ minimum: 0, stock: 1000 })).toEqual([]);
});

it.each([
  ['120000', 24, 5000],
  ['120000', null, null],
  ['120000', 0, null],
  ['ask', 24, null],
])('prices a piece of %s for %s', (price, pieces, piece) => expect(estimatedPiecePrice(price, pieces)).toBe(piece));
