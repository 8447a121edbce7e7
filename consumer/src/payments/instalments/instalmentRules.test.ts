/*
 * Checks the plain functions behind the purchase card with tables of inputs and results: how sums
 * are written, how progress is rounded, how a state is worded and which actions it allows. Nothing
 * is rendered and no server is imitated.
 */
import type { InstalmentPurchase } from '../../records/payments/instalmentRecords';
import { instalmentMoney } from './instalmentMoney';
import { instalmentProgress } from './instalmentProgress';
import { instalmentStatus } from './instalmentStatus';
import { purchaseRules } from './purchaseRules';

it.each([
  ['1234567.50', 'UGX 1,234,567.5'],
  ['2500.00', 'UGX 2,500'],
  ['0.05', 'UGX 0.05'],
  ['12.345', '—'],
  ['-5', '—'],
  ['1,000', '—'],
  [' 5', '—'],
  ['', '—'],
  [undefined, '—'],
])('writes %s as %s', (amount, text) => expect(instalmentMoney(amount)).toBe(text));

// 999.99 of 1000 is 99.999 percent and is rounded down to 99. 1200 of 1000 would be 120 and is
// capped at 99, as only an equal sum gives 100. A total of zero or an unreadable sum gives 0.
it.each([
  ['500', '1000', 50],
  ['999.99', '1000', 99],
  ['1000.00', '1000', 100],
  ['1200', '1000', 99],
  ['1000', '0', 0],
  ['much', '1000', 0],
])('%s paid of %s are %i %%', (paid, total, percent) => expect(instalmentProgress(paid, total)).toBe(percent));

it('speaks of a missing item only while the seller owes it', () => {
  expect(instalmentStatus('SUSPENDED', true)).toBe('Seller cannot supply your item. Ask Marevo for help.');
  expect(instalmentStatus('AWAITING_INITIAL_PAYMENT', true)).toBe('Not started');
  // Plain objects inherit a property of this name, so a bare STATUS[state] would find a function
  // here instead of falling back to the default text.
  expect(instalmentStatus('constructor')).toBe('Check with Marevo');
});

const payment = (state: string) => ({ pendingPayment: { amount: '5000', state } });

it.each<[string, Partial<InstalmentPurchase>, Partial<ReturnType<typeof purchaseRules>>]>([
  ['an active purchase', {}, { showsRemaining: true, deadline: '2026-09-05', canCancel: true, canCheckPayment: false }],
  ['one that the seller cannot supply', { stockProblem: true }, { showsRemaining: false, canCancel: true }],
  ['one that is paid', { state: 'FULLY_PAID' }, { showsRemaining: true, deadline: undefined, canCancel: true }],
  ['one that became an order', { orderId: 'order-1' }, { canCancel: false }],
  ['one with money on its way', payment('SENDING'), { canCancel: false, canCheckPayment: true }],
  ['one with a payment on hold', payment('HELD'), { canCancel: true, canCheckPayment: false }],
  ['one that is over', { state: 'REFUNDED' }, { showsRemaining: false, deadline: undefined, canCancel: false }],
])('offers what fits %s', (_, fields, rules) => {
  // The cast allows a purchase with just the fields that the rules read. toMatchObject compares
  // the rules named in a row and leaves the others open.
  const purchase = { state: 'ACTIVE', deadline: '2026-09-05', ...fields } as InstalmentPurchase;
  expect(purchaseRules(purchase)).toMatchObject(rules);
});
