/*
 * Shows that ordering the goods of one agreed price uses up that price and leaves another one
 * open.
 */
import { priceRequest, priceRequestsIn } from '../../records/priceRequest';
import { World } from '../../server/World';
import { orderFromSuppliers } from './orderFromSuppliers';
import { savedGoods } from './savedGoods';

test('an agreed price is offered until its goods are ordered', () => {
  const world = new World('test');
  const lines = [{ offerId: 'bulk-super-rice-25-kg--owino', quantity: 2 }];
  const quote = { by: 'SUPPLIER', validUntil: world.timeIn(60), terms: null } as const;
  const agreed = { businessId: 'catering', status: 'ACCEPTED', lines } as const;
  // Both requests have the same goods and differ only in the id of their quote, so the right one
  // must be found by that id.
  priceRequestsIn(world).push(
    ...['first', 'second'].map((id) => priceRequest({ ...agreed, quotes: [{ ...quote, id, prices: [90_000] }] })),
  );
  const offered = () => savedGoods(world, 'catering');
  const [, second] = offered();
  if (second) orderFromSuppliers(world, 'catering', second);
  expect(offered()).toMatchObject([{ id: 'first' }]);
});
