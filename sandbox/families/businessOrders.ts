import { type BusinessOrder, businessOrdersIn, COUNTS } from '../records/businessOrder';
import { newId } from '../records/newId';
import { paymentAttempt } from '../records/orderPayment';
import type { Call, Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import {
  businessOrderRow,
  businessOrderView,
  businessPaymentRecord,
  canCollect,
  canCount,
  canFinish,
  canPay,
  isOpenClaim,
  openPayment,
  outstandingOf,
  totalOf,
} from '../services/business/businessOrderView';
import { businessRoutes, type Membership } from '../services/business/businessRoutes';
import { settlePayment } from '../services/business/settlePayment';
import { WAYS_TO_PAY } from '../services/money/networks';
import { phoneNumber } from '../services/phoneNumber';
import { textPdf } from '../services/shopping/textPdf';
import { checkVersion } from '../services/version';

/** How long the payer takes to approve a payment, in seconds. */
const APPROVED_AFTER = 4;
const MOST = 1_000_000;

/** The problems that the supplier has to answer for, by the name of their count. */
const PROBLEMS: Record<string, string> = { missing: 'MISSING', damaged: 'DAMAGED', rejected: 'REJECTED_GOODS' };

const READERS = ['purchasing.view', 'purchasing.pay', 'purchasing.receive', 'finance.view', 'finance.reconcile'];

function orderOf({ world, params }: Call, { business }: Membership): BusinessOrder {
  const found = businessOrdersIn(world).find(({ id, businessId }) => id === params.order && businessId === business.id);
  if (!found) throw new Refusal(404, 'This order does not exist.');
  return found;
}

function refuseUnless(isAllowed: unknown, refusal: string): asserts isAllowed {
  if (!isAllowed) throw new Refusal(409, refusal);
}

type Change = (order: BusinessOrder, call: Call) => void;

/** A route that changes an order, and returns it as it is afterwards. */
const change = (duties: string[], work: Change) => ({
  duties,
  work: (call: Call, membership: Membership) => {
    const order = orderOf(call, membership);
    refuseUnless(order.money !== 'NONE', 'Nothing can be done about this order.');
    work(order, call);
    order.version += 1;
    return businessOrderView(call.world, order, membership);
  },
});

const pay: Change = (order, { world, body }) => {
  checkVersion(order, body.version);
  refuseUnless(canPay(order), 'This order takes no payment now.');
  refuseUnless(body.total === totalOf(order), 'The total has changed. Check the order again.');
  const provider = text(body.provider);
  if (!WAYS_TO_PAY.includes(provider)) throw new Refusal(400, 'Choose another way to pay.');
  order.payments.unshift(
    paymentAttempt({
      provider,
      amount: Number(totalOf(order)),
      startedAt: world.timeIn(0),
      decidedAt: world.timeIn(APPROVED_AFTER),
      payingNumber: provider === 'CARD' ? undefined : phoneNumber(text(body.msisdn), 'msisdn'),
    }),
  );
};

function claimFor(world: World, { kind, quantity, price }: { kind: string; quantity: number; price: number }) {
  const before = businessOrdersIn(world).flatMap(({ claims }) => claims).length;
  return {
    id: newId('claim'),
    number: `PR-${87 + before}`,
    kind,
    quantity,
    amount: (quantity * price).toFixed(2),
    status: 'OPEN',
    updatedAt: world.timeIn(0),
  };
}

const receive: Change = (order, { world, body }) => {
  refuseUnless(canCount(order), 'These goods can’t be counted now.');
  const counted = (Array.isArray(body.lines) ? body.lines : []).map(record).map((count) => {
    const line = order.lines.find(({ id }) => id === count.po_line_id);
    if (!line) throw new Refusal(400, 'This product is not in the order.');
    refuseUnless(
      count.expected_outstanding === outstandingOf(line),
      'Somebody else has counted these goods. Check again.',
    );
    const numbers = COUNTS.map((name) => [name, Number(count[name])] as const);
    const isNumber = numbers.every(([, number]) => Number.isInteger(number) && number >= 0 && number <= MOST);
    const sum = numbers.reduce((all, [name, number]) => all + (name === 'excess' ? 0 : number), 0);
    if (!isNumber || sum > outstandingOf(line)) throw new Refusal(400, 'Check the numbers.');
    return { line, numbers };
  });
  if (counted.length === 0) throw new Refusal(400, 'Count at least one product.');
  for (const { line, numbers } of counted) {
    for (const [name, number] of numbers) {
      line[name] += number;
      const kind = PROBLEMS[name];
      if (kind && number > 0) order.claims.push(claimFor(world, { kind, quantity: number, price: line.price }));
    }
  }
  order.receipts.push({ number: `GR-${400 + order.receipts.length}`, at: world.timeIn(0) });
  order.status = 'DELIVERED';
};

const changeClaim: Change = (order, { world, params, body }) => {
  const claim = order.claims.find(({ id }) => id === params.claim);
  if (!claim) throw new Refusal(404, 'This problem does not exist.');
  refuseUnless(claim.updatedAt === body.updatedAt, 'This problem has changed. Check it again.');
  refuseUnless(isOpenClaim(claim), 'This problem is decided.');
  Object.assign(claim, {
    status: body.action === 'WITHDRAW' ? 'WITHDRAWN' : 'ESCALATED',
    updatedAt: world.timeIn(0),
  });
};

const receiving = ['purchasing.receive'];

/** The wholesale orders of a customer's business: paid, collected and counted by its members. */
export const family: Family = {
  base: '/consumer/businesses/:business/orders',
  signedIn: businessRoutes({
    'GET /': {
      duties: READERS,
      work: ({ world }, { business }) => ({
        orders: businessOrdersIn(world)
          .filter(({ businessId }) => businessId === business.id)
          .map(businessOrderRow),
      }),
    },
    'GET /:order': {
      duties: READERS,
      work: (call, membership) => businessOrderView(call.world, orderOf(call, membership), membership),
    },
    'POST /:order/pay': change(['purchasing.pay'], pay),
    'POST /:order/check-payment': change(READERS, (order, { world }) => settlePayment(world, order)),
    'POST /:order/receive': change(receiving, receive),
    'POST /:order/close-receiving': change(receiving, (order) => {
      const isWhole = order.lines.every((line) => outstandingOf(line) === 0);
      refuseUnless(canFinish(order) && isWhole, 'Count all goods first. Write down as missing what did not come.');
      Object.assign(order, { isCounted: true, status: 'COMPLETED', lifecycle: 'DELIVERED' });
    }),
    'POST /:order/claims/:claim': change(receiving, changeClaim),
    'POST /:order/pin': {
      duties: receiving,
      work: (call, membership) => {
        const order = orderOf(call, membership);
        refuseUnless(canCollect(order), 'There is nothing to collect now.');
        return { id: order.id, pin: order.pin };
      },
    },
    'POST /:order/resume-card': {
      duties: ['purchasing.pay'],
      work: (call, membership) => {
        const payment = openPayment(orderOf(call, membership));
        refuseUnless(payment?.provider === 'CARD', 'No card payment waits.');
        return { checkout_url: `https://pay.cards.marevo.test/${payment.id}` };
      },
    },
    'GET /:order/payment-receipts/:reference/pdf': {
      duties: READERS,
      work: (call, membership) => {
        const order = orderOf(call, membership);
        const payment = order.payments.find(({ id }) => id === call.params.reference);
        if (!payment) throw new Refusal(404, 'This payment record does not exist.');
        const lines = businessPaymentRecord(membership.business.name, order, payment).split('\n');
        return { filename: `marevo-${order.id}.pdf`, base64: textPdf(lines) };
      },
    },
  }),
};
