import type { Family } from '../server/Family';
import { text } from '../server/fields';
import type { World } from '../server/World';
import { businessRoutes } from '../services/business/businessRoutes';
import { matchOf, moneyBy, monthNow, ordersOf, totalsOf } from '../services/business/monthRecords';

interface Task {
  topic: string;
  duty: string;
  code: string;
  count: number | null;
  label: string;
  tip: string;
}

const TASKS: Task[] = [
  {
    topic: 'buying',
    duty: 'purchasing.approve',
    code: 'WAITING_APPROVAL',
    count: 2,
    label: 'Buying requests wait for permission',
    tip: 'Approve or decline them.',
  },
  {
    topic: 'suppliers',
    duty: 'purchasing.view',
    code: 'FIND_GOODS',
    count: null,
    label: 'Find what you need',
    tip: 'Write one thing on each line.',
  },
  {
    topic: 'assets',
    duty: 'assets.view',
    code: 'NO_PICTURE',
    count: 1,
    label: 'Things without a picture',
    tip: 'Add one before you sell.',
  },
];

/** What needs attention in a business. */
export const family: Family = {
  base: '/consumer/businesses/:business/assistant',
  signedIn: businessRoutes({
    'POST /': {
      duties: ['purchasing.view', 'purchasing.request', 'purchasing.approve', 'finance.view', 'assets.view'],
      work: ({ world, body }, { business, may }) => {
        const topic = text(body.topic);
        const tasks = TASKS.filter((task) => (topic === 'all' || task.topic === topic) && may(task.duty));
        const isAboutMoney = (topic === 'all' || topic === 'finance') && may('finance.view');
        return {
          topic,
          cards: tasks.map(({ topic: page, code, count, label, tip }) => ({ page, code, count, label, tip })),
          finance: isAboutMoney ? moneyOf(world, business.id) : null,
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
    issues: [{ label: 'Goods not fully counted', orders: toCount }],
    topSuppliers: moneyBy(orders, ({ supplier }) => supplier).slice(0, 1),
  };
}
