import type { BusinessOrder } from '../records/businessOrder';
import type { Call, Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { businessRoutes, type Membership } from '../services/business/businessRoutes';
import {
  billOf,
  buyingIn,
  cashOf,
  creditsOf,
  matchLines,
  matchOf,
  moneyBy,
  ordersOf,
  totalsOf,
} from '../services/business/monthRecords';
import { reservedIn, spendingScopes } from '../services/business/spending';
import { dayOf, goodsLine } from '../services/money/paymentRecord';
import { textPdf } from '../services/shopping/textPdf';
import { money } from '../services/wholesale/offers';
import { requestView } from '../services/wholesale/priceRequests';

const SEES = ['finance.view', 'finance.reconcile'];

function monthOf({ query }: Call): string {
  if (!/^20\d\d-(0[1-9]|1[0-2])$/.test(query.month ?? '')) throw new Refusal(400, 'Choose a month.');
  return query.month ?? '';
}

const ordersIn = (call: Call, { business }: Membership) => ordersOf(call.world, business.id, monthOf(call));

function orderIn(call: Call, member: Membership): BusinessOrder {
  const found = ordersIn(call, member).find(({ id }) => id === call.params.order);
  if (!found) throw new Refusal(404, 'This order has no records in this month.');
  return found;
}

const invoiceNumber = ({ number }: BusinessOrder) => number.replace('WPO', 'INV');

/** What a business has spent in a month, and how well its records agree. */
export const family: Family = {
  base: '/consumer/businesses/:business/finance',
  signedIn: businessRoutes({
    'GET /': {
      duties: SEES,
      work: (call, member) => {
        const { world } = call;
        const { id: businessId, units } = member.business;
        const month = monthOf(call);
        const orders = ordersIn(call, member);
        const { book, questions } = buyingIn(world, businessId, month);
        return {
          month,
          totals: { ...totalsOf(orders), reserved: money(reservedIn(book)) },
          budgets: spendingScopes(member.business).flatMap(({ key, label }) => {
            const limit = book.limits.get(key)?.limit;
            const aside = reservedIn(book, key);
            return limit === undefined
              ? []
              : [{ scope: key, label, limit: money(limit), reserved: money(aside), remaining: money(limit - aside) }];
          }),
          suppliers: moneyBy(orders, ({ supplier }) => supplier),
          departments: moneyBy(orders, () => 'No department'),
          projects: moneyBy(orders, () => 'No project'),
          orders: orders.map((order) => ({
            id: order.id,
            number: order.number,
            supplier: order.supplier,
            match: { status: matchOf(order).status },
            invoiceTotal: billOf(order),
          })),
          requests: book.requests.map(({ id, title, status, amount, departmentId }) => ({
            id,
            title,
            status,
            maximum: money(amount),
            department: units.find((one) => one.id === departmentId)?.name ?? 'No department',
            project: 'No project',
          })),
          quotes: questions
            .map((request) => requestView(world, request, 'BUYER'))
            .map(({ rfq_id, status, quotes }) => ({
              rfq_number: rfq_id.toUpperCase(),
              status,
              quotes: quotes.map((quote, place) => ({ ...quote, version: place + 1 })),
            })),
          ...(member.may('audit.view') && {
            audit: orders.flatMap((order) =>
              order.updates.map(({ id, at }) => ({
                id: `${order.id} ${id}`,
                action: `ORDER_${id.toUpperCase()}`,
                created_at: at,
              })),
            ),
          }),
        };
      },
    },
    'GET /orders/:order': {
      duties: SEES,
      work: (call, member) => {
        const order = orderIn(call, member);
        const { id, number, supplier, lines, receipts } = order;
        const { paid, returned } = cashOf(order);
        const bill = billOf(order);
        return {
          id,
          month: monthOf(call),
          number,
          supplier,
          match: { ...matchOf(order), lines: matchLines(order) },
          invoiceTotal: bill,
          cash: { paid: money(paid), returned: money(returned) },
          documents: {
            purchaseOrder: {
              lines: lines.map((line) => ({ ...line, total: money(line.quantity * line.price) })),
            },
            commercialInvoice: bill && { number: invoiceNumber(order), tax: '0.00' },
            goodsReceipts: receipts,
            creditNotes: creditsOf(order),
          },
        };
      },
    },
    'GET /orders/:order/invoice-pdf': {
      duties: SEES,
      work: (call, member) => {
        const order = orderIn(call, member);
        if (!billOf(order)) throw new Refusal(404, 'This order has no bill yet.');
        return {
          filename: `marevo-invoice-${order.number.toLowerCase()}.pdf`,
          base64: textPdf([`${invoiceNumber(order)} of ${order.supplier}`, ...order.lines.map(goodsLine)]),
        };
      },
    },
    'GET /export': {
      duties: SEES,
      work: (call, member) => {
        const rows = ordersIn(call, member).map((order) => {
          const { paid, returned } = cashOf(order);
          const payment = order.payments.find(({ status }) => status === 'SUCCEEDED');
          const paidOn = payment ? dayOf(payment.decidedAt) : '';
          const row = [order.number, order.supplier, billOf(order) ?? '', paid, paidOn, returned];
          return row.map((one) => `"${one}"`).join(',');
        });
        return { month: monthOf(call), csv: ['Order,Supplier,Bill,Paid,Paid on,Returned', ...rows].join('\r\n') };
      },
    },
  }),
};
