/*
 * Checks that an order from a seller who isn't in the samples moves on only after the hand-over,
 * after a wait, and in the demo world.
 */
import { order } from '../../records/order';
import { personalListing } from '../../records/personalListing';
import { World } from '../../server/World';
import { DEMO } from '../../server/Worlds';
import { personalListingsIn } from './personalListings';
import { sellersHandOver } from './sellersHandOver';

test.each([
  [DEMO, true, 'READY_FOR_PICKUP'],
  [DEMO, false, 'NEW'],
  ['test', true, 'NEW'],
])('in the world %s, what somebody sold and handed over (%j) is %s soon after', (id, isHandedOver, state) => {
  const world = new World(id);
  const bought = order({ isSecondHand: true, fulfilment: 'PICKUP', state: 'NEW' });
  const handedOverAt = isHandedOver ? world.timeIn(0) : undefined;
  const sale = { orderId: bought.id, deliveryCovered: 0, soldAt: world.timeIn(0), handedOverAt };
  personalListingsIn(world).push(personalListing({ sellerId: 'charles', sale }));
  sellersHandOver(world, bought);
  // At the moment of the hand-over no time has passed, so the order must still be new. The skip
  // then reaches exactly the 10,000 milliseconds of waiting, which already count as enough.
  expect(bought.state).toBe('NEW');
  world.skip(10);
  sellersHandOver(world, bought);
  expect(bought.state).toBe(state);
});
