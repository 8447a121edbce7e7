import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { ORDER, openOrder, record } from '../../testing/openOrder';
import { openScreen, press, refusal, settle } from '../../testing/openScreen';

const PARCEL = { package_id: 'p1', label: 'Parcel', tracking_number: 'T1', status: 'IN_TRANSIT', events: [] };

it('keeps the order on screen when a refresh fails, and tells a failed read from a missing order', async () => {
  const answers: Record<string, unknown> = { [ORDER]: record() };
  const { queries } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  answers[ORDER] = () => refusal(503, 'Busy');
  void queries.invalidateQueries();
  await settle();
  screen.getByText('Could not refresh. This order may have changed.');
  screen.getByText('2 × Super Rice 5 kg');

  await openOrder(() => refusal(503, 'Busy'));
  screen.getByText('Could not load this order');
  screen.getByText('Order #00104231');
  screen.getByRole('link', { name: 'My orders' });
  await openOrder(() => new Response(''));
  screen.getByText('Order not found.');
});

it('says that a part of an order could not be loaded, and reads it again with all else that failed', async () => {
  const [PICKUP, PARCELS] = [`${ORDER}/pickup`, `${ORDER}/packages`];
  const busy = () => refusal(503, 'Busy');
  const answers: Record<string, unknown> = { [ORDER]: record(), [PICKUP]: busy, [PARCELS]: busy };
  const { calls } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  screen.getByText('Some details could not be loaded.');
  screen.getByText('Could not load your parcels');
  answers[PICKUP] = { pickups: [{ stationId: 's1', state: 'WAITING' }] };
  answers[PARCELS] = {};
  await press('Refresh');
  screen.getByText('Collect at the pickup point');
  expect(screen.queryByText(/could not be loaded|Could not load your parcels/)).toBeNull();
  expect(screen.queryByRole('button', { name: 'Refresh' })).toBeNull();
  expect([calls(ORDER).length, calls(PICKUP).length, calls(PARCELS).length]).toEqual([2, 2, 2]);
});

it.each<[string, Partial<OrderRecord>]>([
  ['goods', {}],
  ['food', { is_restaurant_order: true }],
  [
    'medicines',
    { purchased_items: [{ order_line_item_id: 'i', order_line_id: 'l1', quantity: 1, health_purchase: {} }] },
  ],
])('reads an order of %s again while a part of its page is still on its way', async (_, more) => {
  const OPTIONS = `${ORDER}/destination-options`;
  const answers: Record<string, unknown> = { [ORDER]: record(more), [OPTIONS]: () => refusal(503, 'Busy') };
  const { calls } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  answers[OPTIONS] = () => new Promise(() => undefined);
  await press(/^Refresh/);
  const before = calls(ORDER).length;
  await press(/^Refresh/);
  expect(calls(ORDER).length).toBeGreaterThan(before);
});

it('reads an order again when the connection comes back', async () => {
  const { calls } = await openOrder(record());
  await act(async () => setOnline(false));
  screen.getByText('Could not refresh. This order may have changed.');
  expect(calls(ORDER)).toHaveLength(1);
  await act(async () => setOnline(true));
  await settle();
  expect(calls(ORDER)).toHaveLength(2);
});

it('reads the parts of an order again when it has moved on, and else only the order', async () => {
  const PARCELS = `${ORDER}/packages`;
  const answers: Record<string, unknown> = { [ORDER]: record(), [PARCELS]: {} };
  const { calls, container } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  await press('More order details');
  const comeBack = async () => {
    act(() => container.navigate('Help'));
    await settle();
    act(() => container.goBack());
    await settle();
    return [calls(ORDER).length, calls(PARCELS).length];
  };
  expect(await comeBack()).toEqual([2, 1]);
  answers[ORDER] = record({ rollup_state: 'COMPLETE' });
  expect(await comeBack()).toEqual([3, 2]);
  answers[ORDER] = record({ rollup_state: 'COMPLETE', payment: { state: 'REFUNDED' } });
  expect(await comeBack()).toEqual([4, 3]);
  answers[ORDER] = record({ rollup_state: 'COMPLETE', payment: { state: 'REFUNDED' }, delivery: { total: '2000' } });
  expect(await comeBack()).toEqual([5, 4]);
});

it('asks anew when medicines come at a tap on "Refresh", and after an hour without a connection', async () => {
  const latest = (time: string) => ({
    packages: [{ ...PARCEL, estimate: { current: { latest: time } } }],
    merchant_parts: [],
  });
  const answers: Record<string, unknown> = {
    [ORDER]: record({
      purchased_items: [{ order_line_item_id: 'i', order_line_id: 'l1', quantity: 1, health_purchase: {} }],
    }),
    [`${ORDER}/packages`]: latest('2026-03-02T12:00:00Z'),
  };
  await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  screen.getByText('New estimate: 2 Mar 2026, 15:00');
  answers[`${ORDER}/packages`] = latest('2026-03-02T13:00:00Z');
  await press('Refresh');
  screen.getByText('New estimate: 2 Mar 2026, 16:00');

  answers[`${ORDER}/packages`] = latest('2026-03-02T14:00:00Z');
  await act(async () => setOnline(false));
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await act(async () => setOnline(true));
  await settle();
  now.mockRestore();
  screen.getByText('New estimate: 2 Mar 2026, 17:00');
});

it('asks for news only while it is in front', async () => {
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick', 'Date', 'performance'],
  });
  const medicine = { order_line_item_id: 'i', order_line_id: 'l1', quantity: 1, health_purchase: {} };
  const { calls, sent, container } = await openOrder(record({ purchased_items: [medicine] }));
  const aMinute = async () => {
    act(() => jest.advanceTimersByTime(60_000));
    await settle();
  };
  await aMinute();
  expect(calls(ORDER).length).toBeGreaterThan(1);

  act(() => container.navigate('Help'));
  await settle();
  const before = sent.length;
  await aMinute();
  expect(sent.slice(before)).toEqual([]);
  act(() => container.goBack());
  await settle();
  expect(sent.slice(before).map(({ call }) => call)).toContain(ORDER);
  jest.useRealTimers();
});
