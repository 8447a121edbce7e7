import type { OrderRewards } from '../../records/orders/orderExtras';
import type { OrderPricing } from '../../records/orders/orderPricing';
import { rowsToTotal } from './rowsToTotal';

const vat = { tax_type: 'VAT', rate_percent: 18 };
const pricing: OrderPricing = {
  items: [],
  promotions: [{ code: 'KARIBU', discount_amount: '5200', released: false }],
  taxes: [
    { ...vat, included_in_price: false, tax_amount: '8424' },
    { ...vat, included_in_price: true, tax_amount: '900' },
  ],
};
const rowsOf = (total: string, told?: object, rewards?: OrderRewards) =>
  rowsToTotal({ prices: 5_700_000, total, pricing: told as OrderPricing, rewards }).map(
    ({ label, value }) => `${label} ${value}`,
  );

it('names all that lies between the prices and the total, once it is known', () => {
  const known = ['Promo code KARIBU −UGX 5,200', 'VAT (18%) UGX 8,424'];
  expect(rowsOf('60224', pricing)).toEqual([...known, 'Total UGX 60,224']);
  expect(rowsOf('59324', pricing)).toEqual([...known, 'Other discounts −UGX 900', 'Total UGX 59,324']);
  const used = { status: 'ACTIVE', entries: [{ points: -90, type: 'REDEEMED' }] };
  expect(rowsOf('59324', pricing, used)).toEqual([...known, 'Marevo Points −UGX 900', 'Total UGX 59,324']);
  expect(rowsOf('59324')).toEqual(['Total UGX 59,324']);
  expect(rowsOf('59324', { items: [] })).toEqual(['Total UGX 59,324']);
});
