/*
 * Checks the sums behind the landed cost and profit directly, and the invoice through its rendered
 * text. The invoice helper supplies the amounts that the worked numbers rest on.
 */
import { render, screen } from '@testing-library/react-native';
import type { WholesaleInvoice } from '../../records/PurchaseOrder';
import { orderLine } from '../../testing/purchaseOrder';
import { InvoiceCard } from './InvoiceCard';
import { landedCosts, profitText } from './landedCost';

/**
 * Delivery of 100 on goods of 800 adds an eighth to the value of a line, which keeps the expected
 * costs exact.
 */
const invoice = (fields: Partial<WholesaleInvoice> = {}): WholesaleInvoice => ({
  invoice_number: 'INV-1',
  payment_status: 'PAID',
  issued_at: '2026-09-05T09:00:00Z',
  seller: { business_name: 'Owino Traders', tin: '1001' },
  buyer: { business_name: null, tin: null },
  lines: [],
  goods_subtotal: '800',
  delivery_fee: '100',
  tax_total: '0',
  total: '900',
  credit_notes: [],
  statutory_note: 'Keep this.',
  ...fields,
});

it('shares the delivery charge among the goods by their value', () => {
  const cartons = orderLine({ quantity: 2, trade_unit: 'CARTON', units_per_trade_unit: 4, line_total: '400' });
  const sacks = orderLine({ quantity: 4, line_total: '400' });
  const costs = landedCosts({ invoice: invoice(), lines: [cartons, sacks, orderLine({ line_total: null })] });
  // Both lines carry 400 + 100 * 400 / 800 = 450. The cartons hold 2 * 4 = 8 items, so 56.25 for
  // one; the 4 sacks come to 112.50 each. The line without a total is dropped.
  expect(costs.map(({ unit, cost }) => [unit, cost])).toEqual([
    ['stock item', 56.25],
    ['sack', 112.5],
  ]);
  const [carton] = costs;
  if (!carton) throw new Error('No cost.');
  // 75 - 56.25 = 18.75, a quarter of the price. The spaces around the typed price don't matter.
  expect(profitText(carton, ' 75 ')).toBe('Estimated gross profit per stock item: UGX 18.75 (25.0% of selling price)');
  expect(['', '0', 'many'].map((typed) => profitText(carton, typed))).toEqual([null, null, null]);
});

// Zero goods would mean dividing by zero, and a negative charge would lower the cost, so both give
// an empty list.
it.each([
  ['no invoice', null],
  ['an invoice without goods', invoice({ goods_subtotal: '0' })],
  ['a delivery charge that is no amount', invoice({ delivery_fee: '-5' })],
])('finds no cost with %s', (_, given) => expect(landedCosts({ invoice: given, lines: [orderLine()] })).toEqual([]));

it('writes out an invoice, and a tax only where there is one', () => {
  const line = { description: 'Rice', quantity: 2, unit_price: '5000', line_total: '10000' };
  const lines = [
    { ...line, tax_amount: '0.00' },
    { ...line, tax_amount: '1800' },
  ];
  render(<InvoiceCard invoice={invoice({ lines })} />);
  // The buyer has neither name nor TIN, so the text ends after "to".
  screen.getByText('5 Sept 2026 · From Owino Traders (TIN 1001) to');
  screen.getByText('Rice: 2 x UGX 5,000 = UGX 10,000');
  screen.getByText('Rice: 2 x UGX 5,000 = UGX 10,000 (tax UGX 1,800)');
});
