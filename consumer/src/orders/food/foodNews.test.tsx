import { links } from '@marevo/device';
import { screen } from '@testing-library/react-native';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { openPart, press } from '../../testing/openScreen';
import { FoodTracking } from './FoodTracking';

const ORDER = 'GET /consumer/orders/o1';

const order = (line_state: string, more: Partial<OrderRecord> = {}): OrderRecord => ({
  order: { order_id: 'o1', state: line_state, created_at: '2026-03-02T09:00:00Z', fulfillment_type: 'DELIVERY' },
  lines: [
    {
      order_line_id: 'l1',
      merchant_id: 'r1',
      line_state,
      line_subtotal: '13500',
      fulfillment_group_id: 'g1',
      fulfillmentGroup: { type: 'DELIVERY', state: 'AWAITING_RIDER_ASSIGNMENT' },
    },
  ],
  purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 1, product_name: 'Kikomando' }],
  payment: { state: 'PAID', amount: '13500' },
  is_restaurant_order: true,
  ...more,
});

const open = (record: OrderRecord, answers: Record<string, unknown> = {}) =>
  openPart(<FoodTracking initial={record} pin="0421" onBack={() => undefined} />, { [ORDER]: record, ...answers });

it('says once which dish the restaurant has left out, with and without a look into the details', async () => {
  const cancellation = {
    merchant_cancellation_id: 'c1',
    reason: 'Kikomando is sold out',
    effective_at: '2026-03-02T09:10:00Z',
    refunds: [{ amount: '3500', status: 'PROCESSING' }],
  };
  await open(order('PREPARING'), { [`${ORDER}/merchant-cancellations`]: { cancellations: [cancellation] } });
  screen.getByText('Reason: Kikomando is sold out');
  await press('See food and payment details');
  screen.getByText('Reason: Kikomando is sold out');
});

it('names a state that is none of the kitchen, as "My orders" does', async () => {
  await open(order('AWAITING_RIDER_ASSIGNMENT'));
  screen.getByText('Finding a Delivery Partner');
  await open(order('SUBSTITUTION_OFFERED'));
  screen.getByText('Substitute offered');

  const pickup = { group_id: 'g1', name: 'Market counter', state: 'REVIEW' };
  await open(order('READY_FOR_PICKUP', { food_pickups: [pickup] }));
  screen.getByText('There is a problem with your order');
  expect(screen.queryByText('Ready for pickup')).toBeNull();
});

it('tells who comes too late that the time to collect the food is over', async () => {
  const [line] = order('READY').lines;
  const pickup = { group_id: 'g1', name: 'Market counter', state: 'READY', deadline: '2026-03-02T10:00:00Z' };
  await open(order('READY', { lines: line ? [line] : [], food_pickups: [pickup] }));
  screen.getByText('The time to collect it is over.');
  screen.getByText(/^It had to be collected by 2 Mar 2026, 13:00/);
});

it('says that food was not delivered, and not that it takes longer or when it was to come', async () => {
  const estimate = { status: 'ESTIMATED', latest: '2026-03-02T09:40:00Z' };
  const parcel = { parcel_id: 'g1', label: 'Parcel 1', late: true, finished: false, estimate };
  await open(order('DELIVERY_FAILED'), { [`${ORDER}/tracking`]: { order_id: 'o1', parcels: [parcel], timeline: [] } });
  screen.getByText('Delivery failed');
  expect(screen.queryByText(/taking longer than estimated|^Delivery estimate/)).toBeNull();
});

it('calls who brings the food', async () => {
  const [line] = order('READY').lines;
  const lines = line ? [{ ...line, fulfillmentGroup: { type: 'DELIVERY', state: 'OUT_FOR_DELIVERY' } }] : [];
  const deliveries = [{ delivery_id: 'd1', current_partner: { display_name: 'Musa', phone_number: '+256752104417' } }];
  await open(order('READY', { lines }), { [`${ORDER}/delivery-partner`]: { deliveries } });
  await press(/^Call/);
  expect(links.dial).toHaveBeenCalledWith('+256752104417');
});
