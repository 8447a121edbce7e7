import { order } from '../../records/order';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { purchaseLines } from './purchaseLines';
import { textPdf } from './textPdf';

const world = new World('test');

test('a payment record names what was paid, and no medicine', () => {
  // The umbrella was cancelled before the payment.
  const goods = { 'paracetamol-20-tablets--family-pharmacy': 2, 'sugar-1-kg--kasozi': 1, 'umbrella--owino': 1 };
  const items = ordered(world, goods);
  const neverPaid = items.slice(2).map(({ shop }) => shop.id);
  expect(purchaseLines(world, order({ items, neverPaid, discount: 1_000 }))).toEqual([
    'Sold by Ntinda Family Pharmacy',
    '2 x Health product: UGX 4,000',
    'Sold by Kasozi General Store',
    '1 x Sugar 1 kg: UGX 4,800',
    'Delivery: UGX 5,000',
    'Discounts: UGX -370',
    'Total: UGX 13,430',
  ]);
});

test('its file keeps "8–9 years" apart from 89', () => {
  expect(Buffer.from(textPdf(['Shirt, 8–9 years']), 'base64').toString()).toContain('Shirt, 8-9 years');
});
