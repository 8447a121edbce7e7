import { type Order, ordersIn } from '../records/order';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { safe, webPage } from '../server/webPage';
import { ugx } from '../services/money/ugx';
import { phoneNumber } from '../services/phoneNumber';
import { beginPayment, paymentOf, paymentSummary } from '../services/shopping/orderPayment';

/** The order behind a link that hasn't ended. A paid order keeps its link, so that the page can say that it is paid. */
function orderBehind({ world, params }: Call): Order | undefined {
  const order = ordersIn(world).find((one) => paymentOf(world, one).link?.id === params.request);
  const endsAt = order && paymentOf(world, order).link?.endsAt;
  return order?.payment === 'PAID' || (endsAt && endsAt > world.timeIn(0)) ? order : undefined;
}

/** What the payer sees: only the amount, and how far its payment is. */
function payerPage(call: Call, problem?: string) {
  const order = orderBehind(call);
  if (!order) {
    return webPage({ title: 'This link has ended', about: 'Ask the person who sent it for a new one.' });
  }
  const { paid, can_pay, status, amount_due, message } = paymentSummary(call.world, order);
  if (paid) return webPage({ title: 'Paid', about: `${message} Nobody needs to pay again.` });
  const title = `Pay ${ugx(Number(amount_due))}`;
  if (!can_pay) return webPage({ title, about: message });
  const invitation = 'Pay for somebody’s order on Marevo with your own mobile money.';
  return webPage({
    title,
    about: problem ?? (status === 'FAILED' ? message : invitation),
    body: `
    <form method="post">
      <label for="msisdn">Mobile money number</label>
      <input id="msisdn" name="msisdn" type="tel" placeholder="07XXXXXXXX" required value="${safe(text(call.body.msisdn))}">
      <button>${safe(title)}</button>
    </form>`,
  });
}

/** Through the link that a customer has sent, somebody else pays the order. Opening it alone pays nothing. */
export const family: Family = {
  base: '/pay',
  open: {
    'GET /:request': (call) => payerPage(call),
    'POST /:request': (call) => {
      const { world, body } = call;
      const order = orderBehind(call);
      if (!order || !paymentSummary(world, order).can_pay) return payerPage(call);
      try {
        const payingNumber = phoneNumber(text(body.msisdn), 'msisdn');
        beginPayment(world, order, { payingNumber, isBySomebodyElse: true, decidedAt: world.timeIn(0) });
      } catch (error) {
        if (error instanceof Refusal) return payerPage(call, error.message);
        throw error;
      }
      return payerPage(call);
    },
  },
};
