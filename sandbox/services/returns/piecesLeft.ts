import { type ItemReturn, itemReturnsIn } from '../../records/itemReturn';
import type { Order } from '../../records/order';
import type { World } from '../../server/World';
import { isCarried } from '../shopping/isCarried';
import { isFinished } from '../shopping/isFinished';
import { productsIn } from '../shopping/marketplace';
import { leftToRefund } from '../shopping/refundOrder';
import type { BoughtItem } from './boughtItem';
import { expire } from './returnCase';

const DAY = 24 * 3600 * 1000;
const RETURN_DAYS = 14;

/** Departments whose goods stay with the customer. */
const NEVER_BACK = [
  'dairy-eggs',
  'bakery',
  'meat-poultry-fish',
  'farm-produce',
  'fresh-produce-fruits-vegetables',
  'over-the-counter-medicines',
  'prescription-medicines',
  'feminine-care',
];
const CLOSED = ['HANDOVER_EXPIRED', 'RETURN_CANCELLED'];
const FINISHED = [...CLOSED, 'SECOND_HANDOVER_COMPLETED', 'REFUND_COMPLETED'];

export const departmentOf = (world: World, { productId }: BoughtItem) =>
  productsIn(world)
    .find(({ id }) => id === productId)
    ?.categoryId.split('--')[0] ?? '';

export const goesBack = (department = ''): boolean => !NEVER_BACK.includes(department);

/** Why an item stays with its customer, as its page and its order say. */
export const NO_RETURN = { disclosure: 'Fresh food, medicines and live animals cannot be returned.' };

/** The last moment to ask for a return. */
export const deadlineOf = (order: Order) => Date.parse(order.changedAt ?? order.placedAt) + RETURN_DAYS * DAY;

/** The newest first. */
export const returnsOf = (world: World, { id }: BoughtItem): ItemReturn[] =>
  itemReturnsIn(world)
    .filter(({ itemId }) => itemId === id)
    .map((one) => expire(world, one));

/**
 * How many pieces of an item may go back now: none while another return of it is open, or once all its money went back.
 */
export function piecesLeft(world: World, item: BoughtItem): number {
  const { order } = item;
  const isOpen = isFinished(order) && world.now() < deadlineOf(order);
  if (!isOpen || !isCarried(item) || !goesBack(departmentOf(world, item))) return 0;
  if (leftToRefund(world, item.part) === 0) return 0;
  const returns = returnsOf(world, item);
  if (returns.some(({ state }) => !FINISHED.includes(state))) return 0;
  return returns
    .filter(({ state }) => !CLOSED.includes(state))
    .reduce((left, { quantity }) => left - quantity, item.quantity);
}
