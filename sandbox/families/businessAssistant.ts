import { DUTIES } from '../records/businessAccount';
import { businessAssetsIn } from '../records/businessAsset';
import { businessOrdersIn } from '../records/businessOrder';
import { buyingBookOf } from '../records/buyingRequest';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import type { World } from '../server/World';
import { businessOrderView } from '../services/business/businessOrderView';
import { businessRoutes, type Membership } from '../services/business/businessRoutes';
import { matchOf, moneyBy, monthNow, ordersOf, totalsOf } from '../services/business/monthRecords';
import { canAuthorize } from '../services/business/spending';

interface Task {
  topic: string;
  code: string;
  /** How many things wait. A task with 0 is left out; null is for a task without a number. */
  count: (world: World, who: Membership) => number | null;
  label: string;
  tip: string;
}

/** All duties but looking after people and places. */
const ASSISTED = Object.keys(DUTIES).filter((duty) => !/^(staff|organization)\./.test(duty));

const ordersWith =
  (canDo: (order: ReturnType<typeof businessOrderView>) => boolean): Task['count'] =>
  (world, who) =>
    businessOrdersIn(world).filter(
      (order) => order.businessId === who.business.id && canDo(businessOrderView(world, order, who)),
    ).length;

const TASKS: Task[] = [
  {
    topic: 'buying',
    code: 'WAITING_APPROVAL',
    count: (world, who) => {
      const book = buyingBookOf(world, who.business.id);
      return book.requests.filter((request) => canAuthorize(book, request, who)).length;
    },
    label: 'Buying requests wait for permission',
    tip: 'Approve or decline them.',
  },
  {
    topic: 'suppliers',
    code: 'FIND_GOODS',
    count: (_, { may }) => (may('purchasing.view') ? null : 0),
    label: 'Find what you need',
    tip: 'Write one thing on each line.',
  },
  {
    topic: 'orders',
    code: 'TO_PAY',
    count: ordersWith(({ payment }) => payment.canPay),
    label: 'Accepted orders are not paid',
    tip: 'The supplier sends the goods once they are.',
  },
  {
    topic: 'orders',
    code: 'TO_COUNT',
    count: ordersWith(({ receipt }) => receipt.canReceive),
    label: 'Orders have goods to collect and count',
    tip: 'Write down what is missing or damaged.',
  },
  {
    topic: 'assets',
    code: 'NO_PICTURE',
    count: (world, { business, may }) =>
      may('assets.view')
        ? businessAssetsIn(world).filter(
            ({ businessId, files }) => businessId === business.id && !files.some(({ kind }) => kind === 'PHOTO'),
          ).length
        : 0,
    label: 'Things without a picture',
    tip: 'Add one before you sell.',
  },
];

/** What needs attention in a business. */
export const family: Family = {
  base: '/consumer/businesses/:business/assistant',
  signedIn: businessRoutes({
    'POST /': {
      duties: ASSISTED,
      work: ({ world, body }, who) => {
        const topic = text(body.topic);
        const tasks = TASKS.filter((task) => topic === 'all' || task.topic === topic);
        const isAboutMoney = (topic === 'all' || topic === 'finance') && who.may('finance.view');
        return {
          topic,
          cards: tasks
            .map(({ topic: page, count, ...card }) => ({ page, count: count(world, who), ...card }))
            .filter(({ count }) => count !== 0),
          finance: isAboutMoney ? moneyOf(world, who.business.id) : null,
          modelStatus: body.prioritize === true ? 'used' : null,
          modelAvailable: true,
        };
      },
    },
  }),
};

/** This month's money, in short. */
function moneyOf(world: World, businessId: string) {
  const month = monthNow(world);
  const orders = ordersOf(world, businessId, month);
  const { recordedCollections, completedPayouts, net, needsCheck } = totalsOf(orders);
  const toCount = orders.filter((order) => matchOf(order).issues.includes('RECEIVING_NOT_COMPLETE')).length;
  return {
    month,
    collections: recordedCollections,
    returned: completedPayouts,
    net,
    needsCheck,
    issues: toCount > 0 ? [{ label: 'Goods not fully counted', orders: toCount }] : [],
    topSuppliers: moneyBy(orders, ({ supplier }) => supplier).slice(0, 1),
  };
}
