import { agentCustomersIn } from '../records/agentCustomer';
import { businessesIn } from '../records/business';
import { instalmentPurchasesIn } from '../records/instalmentPurchase';
import type { Situation } from '../server/Family';

/**
 * Tests want amounts with decimals; people pay in whole shillings. Amina Nansubuga, whom visitors try first, pays
 * nothing bit by bit.
 */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const whole = (amount: unknown) => Math.floor(Number(amount)).toFixed(2);
    const esther = agentCustomersIn(world).find(({ name }) => name === 'Esther Nabirye');
    for (const one of instalmentPurchasesIn(world)) {
      Object.assign(one, { total: whole(one.total), remaining: whole(one.remaining) });
      if (esther) one.customerId = esther.customerId;
    }
    for (const { earnings } of businessesIn(world)) {
      if (earnings.estimate) earnings.estimate = whole(earnings.estimate);
    }
  },
};
