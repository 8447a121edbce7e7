/*
 * Adds a business's supplier orders, from one waiting for review to one delivered with claims.
 * Small helpers make the dated events and the payments, counting days back from the world's clock.
 * What an order does not set is left to businessOrder. Amounts, quantities and dates are written
 * by hand, so they have to be kept consistent with each other and with the same orders in
 * businessBooks.ts.
 */
import { businessOrder, businessOrderLine, businessOrdersIn } from '../records/businessOrder';
import { paymentAttempt } from '../records/orderPayment';
import type { World } from '../server/World';

const DAY = 24 * 60 * 60;

/** What a business has ordered: one order in each state. */
export function addBusinessOrders(world: World, businessId: string): void {
  // Days count backwards: 2 means two days ago and 0 means now.
  const event = (id: string, label: string, days: number) => ({ id, label, at: world.timeIn(-days * DAY) });
  // One object, put into the updates of the rice, charcoal and flour orders.
  const accepted = event('accepted', 'The supplier accepted the order', 2);
  // A payment that was decided at the moment it started.
  const paid = (amount: number, days: number) =>
    paymentAttempt({
      amount,
      status: 'SUCCEEDED',
      startedAt: world.timeIn(-days * DAY),
      decidedAt: world.timeIn(-days * DAY),
    });
  // The charcoal payment is the sum of its lines, 12 × 85,000 + 4 × 22,500 = 1,110,000, made the
  // day after the supplier accepted. For the plates, 92 accepted, 5 damaged and 3 missing make up
  // the 100 ordered. Their claims are 5 × 3,500 = 17,500 and 3 × 3,500 = 10,500, together the
  // 28,000 of the credit note in the books. The dates run in order: paid nine days ago, collected
  // seven, claims updated five and four.
  businessOrdersIn(world).push(
    businessOrder({ id: 'order-rice', businessId, updates: [accepted] }),
    businessOrder({
      id: 'order-charcoal',
      businessId,
      supplier: 'Kisenyi Charcoal and Firewood Suppliers',
      number: 'WPO-2038',
      lifecycle: 'AT_PUDO',
      collectBy: world.timeIn(2 * DAY),
      lines: [
        businessOrderLine({ id: 'charcoal', name: 'Charcoal 50 kg', quantity: 12, unit: 'bags', price: 85_000 }),
        businessOrderLine({ id: 'briquettes', name: 'Briquettes 10 kg', quantity: 4, unit: 'bags', price: 22_500 }),
      ],
      payments: [paid(1_110_000, 1)],
      updates: [accepted, event('arrived', 'The goods are at the pickup point', 0)],
    }),
    businessOrder({
      id: 'order-oil',
      businessId,
      supplier: 'Mukwano Traders',
      number: 'WPO-2043',
      status: 'AWAITING_REVIEW',
      lifecycle: 'AWAITING_REVIEW',
      lines: [businessOrderLine({ name: 'Cooking oil 20 l', quantity: 6, unit: 'jerrycans', price: 128_000 })],
    }),
    businessOrder({
      id: 'order-flour',
      businessId,
      supplier: 'Nakawa Millers',
      number: 'WPO-2040',
      money: 'TEST',
      lines: [businessOrderLine({ name: 'Wheat flour 50 kg', quantity: 3, unit: 'bags', price: 165_000 })],
      updates: [accepted],
    }),
    businessOrder({
      id: 'order-plates',
      businessId,
      supplier: 'Kikuubo Kitchenware',
      number: 'WPO-2029',
      status: 'DELIVERED',
      lifecycle: 'DELIVERED',
      lines: [
        businessOrderLine({
          name: 'Dinner plates',
          quantity: 100,
          unit: 'pieces',
          price: 3500,
          accepted: 92,
          damaged: 5,
          missing: 3,
        }),
      ],
      payments: [paid(350_000, 9)],
      receipts: [{ number: 'GR-311', at: world.timeIn(-7 * DAY) }],
      claims: [
        {
          id: 'claim-damaged',
          number: 'PR-87',
          kind: 'DAMAGED',
          quantity: 5,
          amount: '17500.00',
          status: 'SUPPLIER_DISPUTED',
          updatedAt: world.timeIn(-5 * DAY),
        },
        {
          id: 'claim-missing',
          number: 'PR-88',
          kind: 'MISSING',
          quantity: 3,
          amount: '10500.00',
          status: 'ACCEPTED',
          refundStatus: 'APPROVED',
          payoutStatus: 'ON_ITS_WAY',
          updatedAt: world.timeIn(-4 * DAY),
        },
      ],
      updates: [event('collected', 'The goods were collected', 7)],
    }),
    businessOrder({
      id: 'order-tomatoes',
      businessId,
      supplier: 'Kalerwe Fresh',
      number: 'WPO-2025',
      status: 'REJECTED',
      lifecycle: 'REJECTED',
      money: 'NONE',
      lines: [businessOrderLine({ name: 'Tomatoes', quantity: 2, unit: 'boxes', price: 180_000 })],
    }),
  );
}
