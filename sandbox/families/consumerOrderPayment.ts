import { newId } from '../records/newId';
import type { Shopper } from '../records/shopper';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { networksFor, networkText, WAYS_TO_PAY } from '../services/money/networks';
import { paymentRecord } from '../services/money/paymentRecord';
import { phoneNumber } from '../services/phoneNumber';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';
import { beginPayment, paymentOf, paymentSummary } from '../services/shopping/orderPayment';
import { purchaseLines } from '../services/shopping/purchaseLines';
import { textPdf } from '../services/shopping/textPdf';

/** How long the customer takes to approve a payment. */
const APPROVED_AFTER = 4;
const LINK_ENDS_AFTER = 24 * 60 * 60;

/** Where the card provider asks for the card. */
const cardPage = (attemptId: string) => ({ checkout_url: `https://pay.cards.marevo.test/${attemptId}` });

function receiptsOf(call: Call, customer: Shopper) {
  const { world } = call;
  const order = orderOf(call, customer);
  const purchase = { number: order.number, buyer: customer.name, lines: purchaseLines(world, order) };
  const paid = paymentOf(world, order).attempts.filter(({ status }) => status === 'SUCCEEDED');
  return paid.map((payment) => ({
    reference: payment.id,
    currency: 'UGX',
    amount: payment.amount.toFixed(2),
    date: payment.decidedAt,
    text: paymentRecord(purchase, payment),
  }));
}

/** As the caller reads it. For agents, who can't type another number, it names the phone that will be asked to pay. */
function summaryFor(call: Call, customer: Shopper, { assistance }: SignedIn) {
  const { phone } = customer;
  const summary = { ...paymentSummary(call.world, orderOf(call, customer)), providers: networksFor(phone) };
  if (!assistance || !summary.can_pay || !phone) return summary;
  const asked = `The payment request will go to ${phone}.${networkText(phone)}`;
  return { ...summary, message: `${summary.message} ${asked}` };
}

/** The payment of one order. The customer approves it four seconds after it began. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'GET /payment': summaryFor,
    'POST /payment/check': summaryFor,
    'POST /payment/attempts': (call, customer) => {
      const { world, body } = call;
      const order = orderOf(call, customer);
      const { can_pay, can_change_method, amount_due } = paymentSummary(world, order);
      if (!can_pay && !can_change_method) throw new Refusal(409, 'This order takes no payment now.');
      if (body.amount !== undefined && body.amount !== amount_due) throw new Refusal(409, 'The amount has changed.');
      const other = text(body.msisdn) && phoneNumber(text(body.msisdn), 'msisdn');
      const number = other || (customer.phone ?? undefined);
      const [ownNetwork = ''] = networksFor(number);
      const provider = text(body.provider) || ownNetwork;
      if (!WAYS_TO_PAY.includes(provider)) throw new Refusal(400, 'Choose another way to pay.');
      const attempt = beginPayment(world, order, {
        provider,
        decidedAt: world.timeIn(APPROVED_AFTER),
        payingNumber: provider === 'CARD' ? undefined : number,
      });
      return provider === 'CARD' ? cardPage(attempt.id) : {};
    },
    'POST /payment/resume-card': (call, customer) => {
      const [newest] = paymentOf(call.world, orderOf(call, customer)).attempts;
      if (newest?.provider !== 'CARD' || newest.status !== 'PROCESSING')
        throw new Refusal(409, 'No card payment waits.');
      return cardPage(newest.id);
    },
    'POST /payment-request': (call, customer) => {
      const order = orderOf(call, customer);
      if (!paymentSummary(call.world, order).can_pay) throw new Refusal(409, 'This order takes no payment now.');
      const id = newId('request');
      paymentOf(call.world, order).link = { id, endsAt: call.world.timeIn(LINK_ENDS_AFTER) };
      return { path: `/pay/${id}`, payment_request_id: id };
    },
    'DELETE /payment-request': (call, customer) => {
      paymentOf(call.world, orderOf(call, customer)).link = undefined;
    },
    'GET /payment/receipts': (call, customer) => ({ receipts: receiptsOf(call, customer) }),
    'GET /payment/receipts/:reference/pdf': (call, customer) => {
      const { id } = orderOf(call, customer);
      const receipt = receiptsOf(call, customer).find(({ reference }) => reference === call.params.reference);
      if (!receipt) throw new Refusal(404, 'This payment record does not exist.');
      return { filename: `marevo-${id}.pdf`, base64: textPdf(receipt.text.split('\n')) };
    },
  }),
};
