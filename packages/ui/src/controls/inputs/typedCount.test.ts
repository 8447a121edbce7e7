import { typedCount } from './typedCount';

it.each([
  ['12', '12'],
  ['12.5', '12'],
  ['10.00', '10'],
  ['1,250', '1250'],
  [' 40 bags', '40'],
  ['', ''],
])('takes "%s" for "%s"', (typed, count) => expect(typedCount(typed)).toBe(count));
