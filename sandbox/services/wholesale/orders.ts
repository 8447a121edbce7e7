import {
  type WholesaleOrder,
  type WholesaleOrderLine,
  wholesaleOrder,
  wholesaleOrdersIn,
} from '../../records/wholesaleOrder';
import { wholesaleProfilesIn } from '../../records/wholesaleProfile';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { deliveryFee } from './delivery';
import { money, offerById, priceFor } from './offers';

export function orderFor(world: World, businessId: string, id: unknown): WholesaleOrder {
  const order = wholesaleOrdersIn(world).find((one) => one.id === id && one.businessId === businessId);
  if (!order) throw new Refusal(404, 'This purchase order does not exist.');
  return order;
}

/** Refuses to change an order that is no longer as the caller saw it. */
export function requireVersion(order: WholesaleOrder, expected: unknown): void {
  if (order.version !== expected) throw new Refusal(409, 'This order has changed. Check it again.');
}

export function requireState(order: WholesaleOrder, ...states: string[]): void {
  if (!states.includes(order.lifecycle)) throw new Refusal(409, 'This is no longer possible. Check the order again.');
}

/** Takes the goods of an accepted order out of the shop's stock, and puts them back if the order ends without them. */
function moveStock(world: World, order: WholesaleOrder, lifecycle: string | undefined): void {
  if (lifecycle === 'AWAITING_PAYMENT') {
    order.reserved = order.lines.map(({ offerId, quantity }) => {
      const offer = offerById(world, offerId);
      // At an agreed price a shop may accept more than it has.
      const taken = Math.min(offer.stock, quantity);
      offer.stock -= taken;
      return { offerId, quantity: taken };
    });
  }
  if (lifecycle === 'REJECTED' || lifecycle === 'CANCELLED') {
    for (const { offerId, quantity } of order.reserved) offerById(world, offerId).stock += quantity;
    order.reserved = [];
  }
}

/** Changes an order and says so in its history. */
export function changeOrder(
  world: World,
  order: WholesaleOrder,
  action: string,
  change: Partial<WholesaleOrder>,
): void {
  moveStock(world, order, change.lifecycle);
  Object.assign(order, change, { version: order.version + 1 });
  order.history.push({ at: world.timeIn(0), action, note: change.rejectionReason ?? null });
}

export function addOrder(
  world: World,
  { lines, ...fields }: Partial<Omit<WholesaleOrder, 'lines'>> & { lines: { offerId: string; quantity: number }[] },
): WholesaleOrder {
  const shop = wholesaleProfilesIn(world).get(fields.shopId ?? '');
  const order = wholesaleOrder({ shopPaysDelivery: shop?.pays_marevo_delivery ?? false, ...fields });
  order.lines = lines.map((line, index) => ({ ...line, id: `${order.id}-line-${index + 1}` }));
  order.history = [{ at: world.timeIn(0), action: 'DRAFT_CREATED', note: null }];
  wholesaleOrdersIn(world).unshift(order);
  return order;
}

/** Today's price of a draft's line, and the agreed one of an order that was sent. */
export function unitPrice(world: World, order: WholesaleOrder, line: WholesaleOrderLine): number {
  const agreed = order.agreed?.[line.id];
  return agreed ?? priceFor(world, order.businessId, offerById(world, line.offerId), line.quantity);
}

export const goodsTotal = (world: World, order: WholesaleOrder): number =>
  order.lines.reduce((sum, line) => sum + unitPrice(world, order, line) * line.quantity, 0);

export function orderTotal(world: World, order: WholesaleOrder): string | null {
  const fee = deliveryFee(world, order);
  return fee === null ? null : money(goodsTotal(world, order) + fee);
}
