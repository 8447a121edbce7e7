import { goodsText } from './GoodsLine';
import { orderedThings } from './orderedThings';

const CAME = { pin_confirmed_at: '2026-03-01T12:00:00Z' };

const item = (order_line_id: string, product_name: string, health_purchase?: object) => ({
  order_line_id,
  product_name,
  health_purchase,
});

const textOf = (purchased_items: ReturnType<typeof item>[], states: Record<string, string>, fulfillmentGroup = {}) => {
  const lines = Object.entries(states).map(([order_line_id, line_state]) => ({
    order_line_id,
    line_state,
    fulfillmentGroup,
  }));
  return goodsText(orderedThings({ lines, purchased_items }, ({ product_name }) => product_name));
};

it.each([
  ['its shop has none', 'ITEM_UNAVAILABLE', {}, 'Iron (cancelled), Sugar'],
  ['refunded, since it never came', 'RESOLVED_REFUND', {}, 'Iron (cancelled), Sugar'],
  ['refunded after a complaint', 'RESOLVED_REFUND', CAME, 'Iron, Sugar'],
  ['brought back to its shop', 'RETURNED_TO_MERCHANT', CAME, 'Iron, Sugar'],
])('calls only what never comes cancelled: %s', (_, state, group, text) => {
  expect(textOf([item('a', 'Iron'), item('b', 'Sugar')], { a: state, b: 'PREPARING' }, group)).toBe(text);
});

it('names all medicines together, cancelled only if none of them comes', () => {
  const items = [item('a', 'Malaria tablets', {}), item('b', 'Iron'), item('c', 'Cough syrup', {})];
  const textWith = (syrup: string) => textOf(items, { a: 'CANCELLED', b: 'PREPARING', c: syrup });
  expect(textWith('PREPARING')).toBe('Iron, Health products');
  expect(textWith('CUSTOMER_CANCELLED')).toBe('Iron, Health products (cancelled)');
});
