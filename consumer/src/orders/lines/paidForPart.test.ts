import { record } from '../../testing/openOrder';
import { paidForPart } from './paidForPart';

it.each([
  ['what was paid without the delivery, where one shop sends everything', 1, '33320', 28320],
  ['the price, where nothing was added or taken off', 2, '53000.00', 24000],
  ['nothing that only the server knows, such as the share of a promo code', 2, '50000', undefined],
  ['nothing before the total is known', 1, undefined, undefined],
])('tells %s', (_, count, total, sum) => {
  const [line] = record().lines;
  if (!line) throw new Error('This order has a part.');
  expect(paidForPart(record({ lines: Array(count).fill(line) }), line, total)).toBe(sum);
});
