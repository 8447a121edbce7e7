import { cartsIn } from '../records/cart';
import { type InstalmentPurchase, previewsIn } from '../records/instalmentPurchase';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { canPay } from '../services/assets/dealPayment';
import { findDeal } from '../services/assets/deals';
import { listingOf } from '../services/assets/listings';
import { instalmentsOf } from '../services/money/instalmentsOf';
import { dayOf } from '../services/money/paymentRecord';
import { ugx } from '../services/money/ugx';
import { pageOf } from '../services/pageOf';
import { basketView } from '../services/secondHand/basket';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { saleOf } from '../services/shopping/marketplace';
import { textPdf } from '../services/shopping/textPdf';

const PAGE = 3;
const SHOWN_ITEMS = 1;
const FEE = 1_000;

const money = (amount: number) => amount.toFixed(2);

function purchaseOf({ world, params }: Call, { customerId }: Shopper): InstalmentPurchase {
  const found = instalmentsOf(world, customerId).find(({ id }) => id === params.purchase);
  if (!found) throw new Refusal(404, 'This purchase does not exist.');
  return found;
}

const cancellation = ({ id, paid }: InstalmentPurchase) => ({
  amount: money(Math.max(0, Number(paid) - FEE)),
  fee: money(Math.min(FEE, Number(paid))),
  pendingRefund: false,
  quoteHash: `${id}-${paid}`,
});

/** What a preview is about: the cart, the second-hand basket or one thing in it, a vehicle or a property. */
function linesOf(world: World, customer: Shopper, { path, source }: Call['query']) {
  if (path === 'goods-cart') {
    const lines = cartsIn(world).get(customer.customerId)?.lines ?? [];
    return lines.map((line) => ({ ...line, name: saleOf(world, line.offerId).product.name }));
  }
  if (path === 'asset-deal') {
    const { deal, side } = findDeal(world, customer.customerId, source);
    const name = listingOf(world, deal).title;
    return side === 'BUYER' && canPay(deal) ? [{ name, price: Number(deal.agreedPrice), quantity: 1 }] : [];
  }
  if (path !== 'personal-basket' && path !== 'personal-listing') return [];
  return basketView(world, customer)
    .items.filter(({ listing_id }) => path === 'personal-basket' || listing_id === source)
    .map(({ title, price, quantity }) => ({ name: title, price, quantity }));
}

/** What customers pay bit by bit. New payments are closed. */
export const family: Family = {
  base: '/consumer/instalments',
  signedIn: customerRoutes({
    'GET /preview': ({ world, query }, customer) => {
      const lines = previewsIn(world).areShown ? linesOf(world, customer, query) : [];
      if (lines.length === 0) return { groups: [] };
      const total = lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
      const items = lines.map(({ name, quantity }) => ({ quantity, name }));
      return { groups: [{ items, total: money(total), initialMinimum: money(total / 5), completionDays: 60 }] };
    },
    'GET /purchases': ({ world, query }, { customerId }) => {
      const { page, next } = pageOf(instalmentsOf(world, customerId), {
        after: query.after,
        size: PAGE,
        key: ({ id }) => id,
      });
      return {
        purchases: page.map(({ customerId: _, payments: __, status, items, ...purchase }) => ({
          ...purchase,
          state: status,
          items: items.slice(0, SHOWN_ITEMS),
          itemCount: items.length,
        })),
        next,
      };
    },
    'GET /purchases/:purchase/receipts': (call, customer) => ({
      receipts: purchaseOf(call, customer).payments.map((payment) => ({ ...payment, applied: true })),
    }),
    'GET /purchases/:purchase/receipts/:receipt/pdf': (call, customer) => {
      const { payments, items } = purchaseOf(call, customer);
      const payment = payments.find(({ id }) => id === call.params.receipt);
      if (!payment) throw new Refusal(404, 'This payment does not exist.');
      const { id, amount, date } = payment;
      const lines = [
        'Marevo payment receipt',
        `Buyer: ${customer.name}`,
        ...items.map(({ quantity, name }) => `${quantity} x ${name}`),
        `Amount: ${ugx(Number(amount))}`,
        `Date: ${dayOf(date)}`,
        `Reference: ${id}`,
      ];
      return { filename: `${id.toLowerCase()}.pdf`, base64: textPdf(lines) };
    },
    'GET /purchases/:purchase/cancel-preview': (call, customer) => cancellation(purchaseOf(call, customer)),
    'POST /purchases/:purchase/cancel': (call, customer) => {
      const purchase = purchaseOf(call, customer);
      if (text(call.body.quoteHash) !== cancellation(purchase).quoteHash) {
        throw new Refusal(409, 'The amount to return has changed.');
      }
      purchase.status = 'REFUND_PENDING';
    },
    'POST /purchases/:purchase/check-payment': (call, customer) => {
      const purchase = purchaseOf(call, customer);
      const { pendingPayment, payments } = purchase;
      if (pendingPayment) {
        const { amount } = pendingPayment;
        payments.unshift({ id: `MRV-PAY-${5600 + payments.length}`, amount, date: call.world.timeIn(0) });
        purchase.paid = money(Number(purchase.paid) + Number(amount));
        purchase.remaining = money(Number(purchase.total) - Number(purchase.paid));
        purchase.pendingPayment = undefined;
      }
      return { id: purchase.id };
    },
    'POST /purchases/:purchase/resume-card': (call, customer) => ({
      checkout_url: `https://pay.cards.marevo.test/${purchaseOf(call, customer).id}`,
    }),
  }),
};
