import { agentCustomersIn } from '../records/agentCustomer';
import { businessesIn } from '../records/business';
import { instalmentPurchasesIn, previewsIn } from '../records/instalmentPurchase';
import type { Situation } from '../server/Family';

/**
 * Takes the decimals off amounts: tests want them, but people pay in whole shillings. Amina Nansubuga, whom visitors
 * try first, pays nothing bit by bit, and nobody is offered to do so: no new payments of this kind can begin.
 */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    previewsIn(world).areShown = false;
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
