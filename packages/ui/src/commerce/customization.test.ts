import type { CustomizationOption } from './customization';
import { choiceRule, customizationExtra, customizationProblem, isChoiceFull, pressChoice } from './customization';

const group = (type: string, more: Partial<CustomizationOption> = {}): CustomizationOption => ({
  key: 'g',
  label: 'Toppings',
  type,
  values: ['Egg', 'Avocado', 'Cheese'],
  prices: [1000, 0],
  ...more,
});

it.each([
  ['MULTI', { min_select: 2, max_select: 2 }, 'choose 2'],
  ['MULTI', { min_select: 1, max_select: 3 }, 'choose 1-3'],
  ['MULTI', { min_select: 0, max_select: 3 }, 'up to 3'],
  ['MULTI', { min_select: 1 }, 'choose at least 1'],
  ['MULTI', { min_select: null, max_select: null, required: true }, 'optional'],
  ['CHOICE', { required: true }, 'required'],
  ['CHOICE', { max_select: 3 }, 'optional'],
])('%s with %j: %s', (type, more, rule) => {
  expect(choiceRule(group(type, more))).toBe(rule);
});

it.each([
  ['chooses', group('CHOICE'), 'Egg', 'Cheese', 'Cheese'],
  ['clears an optional choice', group('CHOICE'), 'Egg', 'Egg', ''],
  ['keeps a required choice', group('CHOICE', { required: true }), 'Egg', 'Egg', 'Egg'],
  ['adds', group('MULTI'), ['Egg'], 'Cheese', ['Egg', 'Cheese']],
  ['adds to a text', group('MULTI'), 'Egg', 'Cheese', ['Egg', 'Cheese']],
  ['removes', group('MULTI'), ['Egg', 'Cheese'], 'Egg', ['Cheese']],
  ['replaces the only one', group('MULTI', { max_select: 1 }), ['Egg'], 'Cheese', ['Cheese']],
  ['removes the only one', group('MULTI', { max_select: 1 }), ['Egg'], 'Egg', []],
])('a press %s', (_, option, before, pressed, after) => {
  expect(pressChoice(option, { g: before, other: 'x' }, pressed)).toEqual({ g: after, other: 'x' });
});

it('is full at the maximum, but never with a single value', () => {
  expect(isChoiceFull(group('MULTI', { max_select: 2 }), ['Egg', 'Cheese'])).toBe(true);
  expect(isChoiceFull(group('MULTI', { max_select: 1 }), ['Egg'])).toBe(false);
  expect(isChoiceFull(group('MULTI'), ['Egg', 'Avocado', 'Cheese'])).toBe(false);
  expect(isChoiceFull(group('CHOICE', { max_select: 1 }), ['Egg'])).toBe(false);
});

it.each([
  [group('MULTI', { min_select: 1 }), 'Egg', 'Toppings: choose at least 1'],
  [group('MULTI', { max_select: 2 }), ['Egg', 'Avocado', 'Cheese'], 'Toppings: choose at most 2'],
  [group('MULTI', { required: true }), [], undefined],
  [group('TEXT', { required: true }), '  ', 'Toppings is required'],
  [group('CHOICE', { required: true }), 'Egg', undefined],
  [group('CHOICE'), '', undefined],
])('finds what is missing: %j with %j', (option, entry, problem) => {
  const first = group('CHOICE', { key: 'first' });
  const last = group('TEXT', { key: 'last', label: 'Name', required: true });
  expect(customizationProblem([first, option], { g: entry })).toBe(problem);
  expect(customizationProblem([first, option, last], { g: entry })).toBe(problem ?? 'Name is required');
});

it('adds up the prices of chosen values', () => {
  const options = [group('MULTI'), group('CHOICE', { key: 'one', prices: [500] }), group('TEXT', { key: 'text' })];
  expect(customizationExtra(options, { g: ['Egg', 'Egg', 'Cheese', 'Gone'], one: 'Egg', text: 'Egg' })).toBe(2500);
  expect(customizationExtra([], { g: 'Egg' })).toBe(0);
});
