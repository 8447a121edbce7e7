import type { OrderBooks } from '../records/orderBooks';
import type { Call, Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { businessRoutes, type Membership } from '../services/business/businessRoutes';
import { billOf, booksOf, matchOf, moneyBy, totalsOf } from '../services/business/monthOfBooks';
import { receiptPdf } from '../services/shopping/receiptPdf';
import { money } from '../services/wholesale/offers';
import { requestsOf, requestView } from '../services/wholesale/priceRequests';

const SEES = ['finance.view', 'finance.reconcile'];

function monthOf({ query }: Call): string {
  if (!/^20\d\d-(0[1-9]|1[0-2])$/.test(query.month ?? '')) throw new Refusal(400, 'Choose a month.');
  return query.month ?? '';
}

const booksIn = (call: Call, { business }: Membership) => booksOf(call.world, business.id, monthOf(call));

function orderOf(call: Call, member: Membership): OrderBooks {
  const found = booksIn(call, member).find(({ id }) => id === call.params.order);
  if (!found) throw new Refusal(404, 'This order has no records in this month.');
  return found;
}

const billText = (order: OrderBooks) => {
  const bill = billOf(order);
  return bill === null ? null : money(bill);
};

/** What a business has spent in a month, and how well its records agree. */
export const family: Family = {
  base: '/consumer/businesses/:business/finance',
  signedIn: businessRoutes({
    'GET /': {
      duties: SEES,
      work: (call, member) => {
        const { world } = call;
        const orders = booksIn(call, member);
        return {
          month: monthOf(call),
          totals: { ...totalsOf(orders), reserved: '500000.00' },
          budgets: [
            { scope: 'KITCHEN', label: 'Kitchen', limit: '3000000.00', reserved: '500000.00', remaining: '1390000.00' },
          ],
          suppliers: moneyBy(orders, 'supplier'),
          departments: moneyBy(orders, 'department'),
          projects: moneyBy(orders, 'project'),
          orders: orders.map((order) => ({
            id: order.id,
            number: order.number,
            supplier: order.supplier,
            match: { status: matchOf(order).status },
            invoiceTotal: billText(order),
          })),
          requests: [
            {
              id: 'gas-cookers',
              title: 'Two gas cookers',
              status: 'APPROVED',
              maximum: '500000.00',
              department: 'Kitchen',
              project: 'No project',
            },
          ],
          quotes: requestsOf(world, { businessId: member.business.id })
            .map((request) => requestView(world, request, 'BUYER'))
            .map(({ rfq_id, status, quotes }) => ({
              rfq_number: rfq_id.toUpperCase(),
              status,
              quotes: quotes.map((quote, place) => ({ ...quote, version: place + 1 })),
            })),
          ...(member.may('audit.view') && {
            audit: [{ id: 'approved', action: 'BUYING_REQUEST_APPROVED', created_at: world.timeIn(-3600) }],
          }),
        };
      },
    },
    'GET /orders/:order': {
      duties: SEES,
      work: (call, member) => {
        const order = orderOf(call, member);
        const { id, month, number, supplier, lines, invoice, paid, returned, goodsReceipts, creditNotes } = order;
        return {
          id,
          month,
          number,
          supplier,
          match: { ...matchOf(order), lines },
          invoiceTotal: billText(order),
          cash: { paid: money(paid), returned: money(returned) },
          documents: {
            purchaseOrder: {
              lines: lines.map((line) => ({
                id: line.id,
                name: line.name,
                quantity: line.ordered,
                unit: line.unit,
                total: money(line.ordered * line.price),
              })),
            },
            commercialInvoice: invoice && { number: invoice.number, tax: money(invoice.tax) },
            goodsReceipts: goodsReceipts.map((receipt) => ({ number: receipt })),
            creditNotes: creditNotes.map((note) => ({ number: note.number, amount: money(note.amount) })),
          },
        };
      },
    },
    'GET /orders/:order/invoice-pdf': {
      duties: SEES,
      work: (call, member) => {
        const { number, supplier, invoice, lines } = orderOf(call, member);
        if (!invoice) throw new Refusal(404, 'This order has no bill yet.');
        const goods = lines.map(({ name, billed, price }) => `${billed} x ${name}: UGX ${billed * price}`);
        return {
          filename: `marevo-invoice-${number.toLowerCase()}.pdf`,
          base64: receiptPdf([`${invoice.number} of ${supplier}`, ...goods]),
        };
      },
    },
    'GET /export': {
      duties: SEES,
      work: (call, member) => {
        const rows = booksIn(call, member).map((order) =>
          [order.number, order.supplier, order.department, order.project, billText(order), order.paid, order.returned]
            .map((value) => `"${value ?? ''}"`)
            .join(','),
        );
        const csv = ['Order,Supplier,Department,Project,Bill,Paid,Returned', ...rows].join('\r\n');
        return { month: monthOf(call), csv };
      },
    },
  }),
};
