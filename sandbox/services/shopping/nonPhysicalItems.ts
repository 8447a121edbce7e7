import type { Order, OrderedItem } from '../../records/order';
import { storeFile } from '../../records/storedFile';
import { NON_PHYSICAL_GOODS } from '../../samples/nonPhysicalGoods';
import { Content } from '../../server/answer';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { isOnlyDigital } from './isCarried';
import { isCancelled, isFinished } from './isFinished';
import { enter } from './orderJourney';
import { itemIdOf, type ShopPart, shopParts } from './orderView';
import { textPdf } from './textPdf';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** The second day after the order, at ten in Kampala. */
const appointmentOf = ({ placedAt }: Order) => Math.floor(Date.parse(placedAt) / DAY) * DAY + 2 * DAY + 7 * HOUR;

/** Whether an item is paid, and its part of the order not cancelled. */
const isBought = (order: Order, item: OrderedItem): boolean =>
  order.payment === 'PAID' && shopParts(order).some((part) => part.items.includes(item) && !isCancelled(part.order));

/** The codes, files and services of an order, and how far each of them is. */
export function nonPhysicalItems(world: World, order: Order) {
  const appointment = appointmentOf(order);
  return {
    paid: order.payment === 'PAID',
    items: order.items.flatMap((item) => {
      const goods = NON_PHYSICAL_GOODS[item.productId];
      if (!goods) return [];
      const id = itemIdOf(order, item);
      const isOpen = isBought(order, item);
      if (goods.type === 'DIGITAL') {
        const state = order.openedItems.includes(id) ? 'OPENED' : 'READY';
        return { id, kind: 'DIGITAL', state: isOpen ? state : 'LOCKED', location_note: item.name, can_open: isOpen };
      }
      return {
        id,
        kind: 'SERVICE',
        state: !isOpen ? 'NOT_BOOKED' : appointment > world.now() ? 'BOOKED' : 'DONE',
        scheduled_for: isOpen ? new Date(appointment).toISOString() : null,
        location_note: `${item.name}, ${goods.place}`,
        can_open: false,
      };
    }),
  };
}

/** Whether its buyer has used a part of an order: a code that was opened can't be taken back, nor work that is done. */
export const isUsed = (world: World, { order, items }: ShopPart): boolean =>
  nonPhysicalItems(world, { ...order, items }).items.some(({ state }) => state === 'OPENED' || state === 'DONE');

/** An order of codes alone is complete once all are opened. What was cancelled does not come. */
export function completeIfOpened(world: World, order: Order): void {
  const items = order.items.filter((one) => isBought(order, one));
  const isLeft = nonPhysicalItems(world, { ...order, items }).items.some(({ state }) => state === 'READY');
  if (isOnlyDigital({ items }) && !isLeft && !isFinished(order)) {
    enter(order, { state: 'COMPLETE', changedAt: world.timeIn(0) });
  }
}

/** Hands out a digital item: the address of its file, or how to get at it. */
export function openDigitalItem({ world, address, params }: Call, orders: Order[]) {
  for (const order of orders) {
    const item = order.items.find((one) => itemIdOf(order, one) === params.item);
    const goods = item && NON_PHYSICAL_GOODS[item.productId];
    if (!item || goods?.type !== 'DIGITAL') continue;
    if (!isBought(order, item)) throw new Refusal(409, 'This item is not paid.');
    const id = itemIdOf(order, item);
    if (!order.openedItems.includes(id)) order.openedItems.push(id);
    completeIfOpened(world, order);
    if ('instructions' in goods.opens) return { kind: 'ACCESS', access_instructions: goods.opens.instructions };
    const file = new Content('application/pdf', Buffer.from(textPdf(goods.opens.pages), 'base64'));
    return { kind: 'DOWNLOAD', url: `${address}${storeFile(world, file)}` };
  }
  throw new Refusal(404, 'This item does not exist.');
}
