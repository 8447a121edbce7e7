import { agentCustomersIn } from '../records/agentCustomer';
import { paymentAttempt } from '../records/orderPayment';
import { addPersonalSelling } from '../samples/personalSelling';
import type { Situation } from '../server/Family';
import { returnsTo } from '../services/selling/sellerReturns';

export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const charles = agentCustomersIn(world).find(({ name }) => name === 'Charles Okot');
    if (!charles) return;
    addPersonalSelling(world, charles.customerId);
    // Pays the sale fees of Charles Okot: a seller who owes one can't put anything new on sale.
    for (const { side } of returnsTo(world, charles.customerId)) {
      if (!side.isReviewed) side.feePayments = [paymentAttempt({ status: 'SUCCEEDED' })];
    }
  },
};
