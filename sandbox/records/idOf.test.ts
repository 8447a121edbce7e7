/*
 * Checks both kinds of order: number "MRV-104231" needs an id ending in "00104231".
 */
import { order } from './order';
import { wholesaleOrder } from './wholesaleOrder';

it('ends the id of an order, by which the app names it, with the number on its receipt', () => {
  for (const { id, number } of [order(), wholesaleOrder()]) expect(id.slice(-8)).toBe(`00${number.slice(-6)}`);
});
