import { type BusinessOrder, businessOrdersIn } from '../../records/businessOrder';
import { buyingBookOf, emptyBook } from '../../records/buyingRequest';
import type { World } from '../../server/World';
import { money } from '../wholesale/offers';
import { requestsOf } from '../wholesale/priceRequests';
import { isOpenClaim, totalOf } from './businessOrderView';

const UGANDA_SECONDS = 3 * 3600;

export const dayNow = (world: World): string => world.timeIn(UGANDA_SECONDS).slice(0, 10);

export const monthNow = (world: World): string => dayNow(world).slice(0, 7);

/** The orders of a business in a month. A world is so young that all its records belong to the current one. */
export const ordersOf = (world: World, businessId: string, month: string): BusinessOrder[] =>
  month === monthNow(world) ? businessOrdersIn(world).filter((order) => order.businessId === businessId) : [];

/** What the people of a business asked to buy in a month, and its requests for better prices. */
export const buyingIn = (world: World, businessId: string, month: string) =>
  month === monthNow(world)
    ? { book: buyingBookOf(world, businessId), questions: requestsOf(world, { businessId }) }
    : { book: emptyBook(), questions: [] };

const sumOf = <Row>(rows: Row[], amount: (row: Row) => number): number =>
  rows.reduce((sum, row) => sum + amount(row), 0);

/** Nothing is billed before the supplier has agreed, or after a refusal. */
export const billOf = (order: BusinessOrder): string | null =>
  order.status === 'REJECTED' ? null : totalOf(order) || null;

export const creditsOf = ({ claims }: BusinessOrder) => claims.filter(({ status }) => status === 'ACCEPTED');

export function cashOf({ payments, claims }: BusinessOrder) {
  const paid = payments.filter(({ status }) => status === 'SUCCEEDED');
  const returned = claims.filter(({ payoutStatus }) => payoutStatus === 'COMPLETED');
  return { paid: sumOf(paid, ({ amount }) => amount), returned: sumOf(returned, ({ amount }) => Number(amount)) };
}

export const matchLines = ({ lines }: BusinessOrder) =>
  lines.map(({ id, quantity, accepted, damaged, rejected, missing }) => ({
    id,
    ordered: quantity,
    billed: quantity,
    accepted,
    problems: damaged + rejected + missing,
  }));

/** Whether what was ordered, billed, received and paid agrees, and what does not. */
export function matchOf(order: BusinessOrder) {
  const { paid, returned } = cashOf(order);
  const lines = matchLines(order);
  const issues: [string, boolean][] = [
    ['MISSING_INVOICE', billOf(order) === null],
    ['RECEIVING_NOT_COMPLETE', lines.some(({ ordered, accepted, problems }) => accepted + problems < ordered)],
    ['GOODS_PROBLEMS', lines.some(({ problems }) => problems > 0)],
    ['PAYMENT_NOT_EQUAL_TO_BILL', money(paid) !== billOf(order)],
    ['OPEN_CLAIM', order.claims.some(isOpenClaim)],
    ['REFUND_NOT_SETTLED', returned < sumOf(creditsOf(order), ({ amount }) => Number(amount))],
  ];
  const found = issues.filter(([, isOne]) => isOne).map(([issue]) => issue);
  const status = paid === 0 ? 'NOT_APPLICABLE' : found.length > 0 ? 'NEEDS_CHECK' : 'MATCHED';
  return { status, issues: paid === 0 ? [] : found };
}

/** The money of some orders, added up by the name that `nameOf` gives each order. The largest sum comes first. */
export function moneyBy(orders: BusinessOrder[], nameOf: (order: BusinessOrder) => string) {
  const sums = [...new Set(orders.map(nameOf))].map((label) => {
    const { recordedCollections, completedPayouts } = totalsOf(orders.filter((order) => nameOf(order) === label));
    return { label, paid: recordedCollections, returned: completedPayouts };
  });
  return sums.sort((one, other) => Number(other.paid) - Number(one.paid));
}

export function totalsOf(orders: BusinessOrder[]) {
  const paid = sumOf(orders, (order) => cashOf(order).paid);
  const returned = sumOf(orders, (order) => cashOf(order).returned);
  return {
    recordedCollections: money(paid),
    completedPayouts: money(returned),
    net: money(paid - returned),
    needsCheck: orders.filter((order) => matchOf(order).status === 'NEEDS_CHECK').length,
  };
}
