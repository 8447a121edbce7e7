import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { businessRoutes } from '../services/business/businessRoutes';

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
      work: ({ world, body }, { may }) => {
        const topic = text(body.topic);
        const tasks = TASKS.filter((task) => (topic === 'all' || task.topic === topic) && may(task.duty));
        const isAboutMoney = (topic === 'all' || topic === 'finance') && may('finance.view');
        return {
          topic,
          cards: tasks.map(({ topic: page, code, count, label, tip }) => ({ page, code, count, label, tip })),
          finance: isAboutMoney
            ? {
                month: world.timeIn(0).slice(0, 7),
                collections: '1250000.00',
                returned: '50000.00',
                net: '1200000.00',
                needsCheck: 1,
                issues: [{ label: 'No receipt yet', orders: 1 }],
                topSuppliers: [{ label: 'Owino Traders', paid: '800000.00' }],
              }
            : null,
          modelStatus: body.prioritize === true ? 'used' : null,
          modelAvailable: true,
        };
      },
    },
  }),
};
