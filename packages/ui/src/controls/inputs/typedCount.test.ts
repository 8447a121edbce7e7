import { typedCount } from './typedCount';

it.each([
  ['12', '12'],
  ['3 ', '3'],
  ['007', '7'],
  ['10.00', '10'],
  ['1,250', '1250'],
  ['', ''],
  ['2.5', undefined],
  ['2,5', undefined],
  ['1.250', undefined],
  ['-3', undefined],
  [' 40 bags', '40'],
  ['2.5 bags', undefined],
  ['2 dozen', undefined],
  ['UGX 3', undefined],
])('takes "%s" for %s', (typed, count) => expect(typedCount(typed)).toBe(count));
