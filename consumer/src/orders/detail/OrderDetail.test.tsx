import { act, screen } from '@testing-library/react-native';
import { PENDING, paymentSummary } from '../../payments/testing/paymentSummary';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { ORDER, openOrder, record } from '../../testing/openOrder';
import { openScreen, press, settle } from '../../testing/openScreen';

const PARCEL = { package_id: 'p1', label: 'Parcel', tracking_number: 'T1', status: 'IN_TRANSIT', events: [] };

it('shows where an order is, what it costs and what was bought', async () => {
  await openOrder(record());
  screen.getByText('Order #00104231');
  expect(screen.getAllByText('UGX 24,000')).toHaveLength(2);
  screen.getByText('2 × Super Rice 5 kg');
  await press('See progress');
  screen.getByLabelText('Progress: Being prepared');
});

it('marks no step of an order that was refunded, and says where its money is', async () => {
  await openOrder(record({ rollup_state: 'RESOLVED_REFUND' }));
  expect(screen.getAllByText('Refund decision recorded').length).toBeGreaterThan(0);
  expect(screen.queryByText('Check the refund payment with Marevo.')).toBeNull();
  await press('See progress');
  screen.getByText('Check the refund payment with Marevo.');
  expect(screen.queryByLabelText(/^Progress/)).toBeNull();
});

it('says of a paid order that its shop has declined where the money is', async () => {
  const refunds = [{ refund_id: 'r0', amount: '29000', refund_status: 'REJECTED' }];
  const answers = {
    [ORDER]: record({ rollup_state: 'MERCHANT_REJECTED' }),
    [`${ORDER}/refund-decisions`]: () => ({ refunds }),
    'GET /consumer/refunds/r0/status': { status: 'REJECTED', amount: '29000' },
    'GET /consumer/refunds/r1/status': { status: 'APPROVED', amount: '29000' },
  };
  const { queries } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  screen.getByText('Check with Marevo if the money has not arrived.');
  expect(screen.getAllByText(/^(Refunds|Buy again)$/)[0]).toHaveTextContent('Refunds');
  refunds.push({ refund_id: 'r1', amount: '29000', refund_status: 'APPROVED' });
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText('Refund approved. The money is being prepared. · UGX 29,000');
  expect(screen.queryByText(/^Check with Marevo/)).toBeNull();

  const { calls } = await openOrder(record({ rollup_state: 'MERCHANT_REJECTED', payment: null }));
  expect(screen.queryByText('Refunds')).toBeNull();
  expect(calls(`${ORDER}/refund-decisions`)).toHaveLength(0);
});

it('says above all details what a shop could not send, and says it once', async () => {
  const cancellation = {
    merchant_cancellation_id: 'c1',
    reason: 'No more sugar',
    effective_at: '2026-03-02T10:00:00Z',
  };
  await openScreen(
    'OrderDetail',
    { orderId: 'order-00104231' },
    { [ORDER]: record(), [`${ORDER}/merchant-cancellations`]: { cancellations: [cancellation] } },
  );
  screen.getByText('Reason: No more sugar');
  await press('More order details');
  screen.getByText('Reason: No more sugar');
});

it('asks at the top whether a delivery may go elsewhere, and says there what was decided', async () => {
  const reroute = { case_id: 'c1', message: 'Collect nearby?', can_respond: true };
  const answers: Record<string, unknown> = {
    [ORDER]: record(),
    [`${ORDER}/logistics`]: { updates: [reroute] },
    'POST /consumer/logistics/cases/c1/reroute-response': () => {
      answers[`${ORDER}/logistics`] = { updates: [{ ...reroute, message: 'It goes to Ntinda.', can_respond: false }] };
      return {};
    },
  };
  await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  const shown = () =>
    screen
      .getAllByText(/^(Payment and delivery|Collect nearby\?|It goes to Ntinda\.)$/)
      .map((one) => one.props.children);
  expect(shown()).toEqual(['Collect nearby?', 'Payment and delivery']);
  await press('Accept pickup point');
  expect(shown()).toEqual(['It goes to Ntinda.', 'Payment and delivery']);
});

it('asks for no PIN, and has nobody receive an order, once nothing of it comes', async () => {
  const recipient = { name: 'Grace', link: 'https://marevo.test/receive' };
  const [line] = record().lines;
  const gone = { ...line, order_line_id: 'l2', line_state: 'ITEM_UNAVAILABLE' } as OrderRecord['lines'][number];
  const isAsked = () => ['Get help with PIN', 'Send the link to them'].map((name) => screen.queryByText(name) !== null);
  await openOrder(record({ recipient, rollup_state: 'ITEM_UNAVAILABLE', lines: [...record().lines, gone] }));
  expect(isAsked()).toEqual([true, true]);
  await openOrder(record({ recipient, rollup_state: 'ITEM_UNAVAILABLE', lines: [gone] }));
  expect(isAsked()).toEqual([false, false]);
  screen.getByText('Receiving it: Grace');
});

it.each([
  ['PREPARING', true],
  ['CANCELLED', false],
  ['COMPLETE', false],
])('says what a paid order still allows only while it goes on: %s', async (state, isTold) => {
  const { order, lines } = record();
  await openOrder(record({ order: { ...order, state }, lines: lines.map((line) => ({ ...line, line_state: state })) }));
  expect(screen.queryByText(/^This order is paid and cannot be changed/) !== null).toBe(isTold);
});

it('speaks of medicines and farm goods in their own words', async () => {
  await openOrder(
    record({ purchased_items: [{ order_line_item_id: 'i', order_line_id: 'l1', quantity: 1, health_purchase: {} }] }),
  );
  screen.getByText('Where is my order?');
  expect(screen.getAllByText('Shop is getting your items ready')).toHaveLength(2);
});

it('names the total where a promo code, points or a tax make it another one than the sum', async () => {
  const order_id = 'order-00104231';
  await openScreen(
    'OrderDetail',
    { orderId: order_id },
    { [ORDER]: record(), [`${ORDER}/payment`]: paymentSummary({ order_id, paid: true, order_total: '26600.00' }) },
  );
  screen.getByText('Total');
  expect(screen.getAllByText('UGX 26,600')).toHaveLength(2);
});

it('asks nobody to approve a payment of which only the provider’s word is missing', async () => {
  const { order } = record();
  const answers = (status: string) => ({
    [ORDER]: record({ order: { ...order, state: 'NEW' }, payment: { state: 'PROVIDER_REQUEST_SENT' } }),
    [`${ORDER}/payment`]: paymentSummary({ ...PENDING, order_id: order.order_id, status }),
  });
  await openScreen('OrderDetail', { orderId: order.order_id }, answers('PROCESSING'), { assisted: false });
  screen.getByText('Waiting for you to approve the payment');
  await openScreen('OrderDetail', { orderId: order.order_id }, answers('PROCESSING'));
  screen.getByText('Waiting for the payer to approve the payment');
  await openScreen('OrderDetail', { orderId: order.order_id }, answers('STILL_BEING_CONFIRMED'));
  expect(screen.queryByText(/to approve the payment/)).toBeNull();
  screen.getByText('Payment processing - confirming with the provider');
});

it.each([
  ['Use "Call …" under "More order details".', { phone_number: '+256752104417' }],
  ['Use "Ask for help with this delivery" under "More order details".', {}],
  ['Use "Ask for help with this delivery" under "More order details".', null],
])('names a way to who brings the order that is there: %s %j', async (text, partner) => {
  const coming = { how: 'In the chat.', delivery_partner_can_contact_you: true, attempts: [] };
  await openScreen(
    'OrderDetail',
    { orderId: 'order-00104231' },
    {
      [ORDER]: record({ rollup_state: 'OUT_FOR_DELIVERY' }),
      [`${ORDER}/delivery-contact`]: coming,
      [`${ORDER}/delivery-partner`]: { deliveries: [{ delivery_id: 'd1', current_partner: partner }] },
    },
  );
  screen.getByText(text);
});

it('begins with what the order waits for, and shows that once', async () => {
  const offers = {
    offers: [{ offer_id: 'o1', merchant: 'Kisenyi Phone Centre', price: '88000', from_your_city: true }],
  };
  const state = 'SUBSTITUTION_OFFERED';
  const lines = record().lines.map((line) => ({ ...line, line_state: state }));
  const { queries } = await openScreen(
    'OrderDetail',
    { orderId: 'order-00104231' },
    { [ORDER]: record({ rollup_state: state, lines }), [`${ORDER}/alternative-offers`]: offers },
  );
  screen.getByText('Another merchant can supply this');
  expect(screen.getAllByText('2 × Super Rice 5 kg')).toHaveLength(2);
  await press('More order details');
  screen.getByText('Another merchant can supply this');

  offers.offers = [];
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText(/^No offer is open now/);
});

it('begins with "Buy again" once an order is over, and moves it for nobody who watches the end', async () => {
  const answers: Record<string, unknown> = { [ORDER]: record() };
  const offers = () =>
    screen
      .getAllByRole('button', { name: /^(Buy again|Get help with this order)$/ })
      .map(({ props }) => props.accessibilityLabel);
  const { queries } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  answers[ORDER] = record({ rollup_state: 'COMPLETE' });
  await act(() => queries.refetchQueries());
  await settle();
  expect(offers()).toEqual(['Get help with this order', 'Buy again']);
  await openOrder(answers[ORDER]);
  expect(offers()).toEqual(['Buy again', 'Get help with this order']);
});

it('begins with what the order waits for, also once that has changed on the open page', async () => {
  const answers: Record<string, unknown> = { [ORDER]: record() };
  const { queries } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  const offers = [{ offer_id: 'o1', merchant: 'Kisenyi', price: '88000', from_your_city: true }];
  answers[ORDER] = record({ rollup_state: 'SUBSTITUTION_OFFERED' });
  answers[`${ORDER}/alternative-offers`] = { offers };
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText('Another merchant can supply this');
});

it('has page and home follow a decision, and says at the top what a return waits for', async () => {
  const LIST = 'GET /consumer/orders';
  const summary = (rollup_state: string) => ({ ...record().order, rollup_state });
  const returned = {
    return_case_id: 'r1',
    state: 'RETURN_REQUESTED',
    quantity: 1,
    refund_amount: '5000',
    destination: { name: 'Ntinda Pickup Point', address: '' },
  };
  const item = { order_line_item_id: 'i1', product_name: 'Rice', quantity: 2, can_request: false, return: returned };
  const offers = { offers: [{ offer_id: 'o1', merchant: 'Kisenyi', price: '88000', from_your_city: true }] };
  const answers: Record<string, unknown> = {
    [LIST]: [summary('SUBSTITUTION_OFFERED')],
    [ORDER]: record({ rollup_state: 'SUBSTITUTION_OFFERED' }),
    [`${ORDER}/alternative-offers`]: offers,
    [`${ORDER}/returns`]: { items: [item] },
    'POST /consumer/alternative-offers/o1': () => {
      answers[LIST] = [summary('PREPARING')];
      answers[ORDER] = record();
      answers[`${ORDER}/alternative-offers`] = { offers: [] };
      return {};
    },
  };
  const { container } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  await screen.findByText('Hand this item over at Ntinda Pickup Point. See the return below.');
  await press('No thanks');
  expect(screen.getAllByText('Being prepared').length).toBeGreaterThan(0);
  act(() => container.goBack());
  await settle();
  expect(screen.queryByText('1 order needs your attention')).toBeNull();

  // An order also changes without a tap of the customer.
  answers[ORDER] = record({ rollup_state: 'SUBSTITUTION_OFFERED' });
  answers[LIST] = [summary('SUBSTITUTION_OFFERED')];
  act(() => container.navigate('OrderDetail', { orderId: 'order-00104231' }));
  await settle();
  act(() => container.goBack());
  await settle();
  screen.getByText('1 order needs your attention');
});

it('says by the clocks of Uganda when an order comes, and where it is collected', async () => {
  const phone = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(0);
  const fulfillmentGroup = { type: 'PICKUP', state: 'PREPARING', pickup_address: 'Plot 4, Kisenyi Road' };
  const { order, lines } = record();
  const estimate = { earliest: '2026-03-02T21:45:00Z', latest: '2026-03-02T22:15:00Z' };
  await openScreen(
    'OrderDetail',
    { orderId: 'order-00104231' },
    {
      [`${ORDER}/tracking`]: { parcels: [{ label: 'Parcel 1', estimate }], timeline: [] },
      [ORDER]: record({
        order: {
          ...order,
          delivery_timing: 'SCHEDULED',
          delivery_scheduled_for: '2026-03-02T21:30:00Z',
          delivery_window_end: '2026-03-02T23:30:00Z',
        },
        lines: lines.map((line) => ({ ...line, fulfillmentGroup })),
      }),
    },
  );
  screen.getByText('3 Mar 2026, 00:30 to 3 Mar 2026, 02:30');
  await press('Tracking, expand');
  screen.getByText('Estimated: 3 Mar 2026, 00:45 to 3 Mar 2026, 01:15');
  screen.getByText('Collect at Plot 4, Kisenyi Road');
  phone.mockRestore();
});

it('says above the PIN where goods wait, what is booked, and that it is to be cancelled', async () => {
  const { order, lines } = record();
  const state = 'READY_FOR_PICKUP';
  const station = { station: { id: 's1', name: 'Ntinda Point' }, status: 'OPEN', is_open_now: true };
  const answers: Record<string, unknown> = {
    [ORDER]: record({ order: { ...order, state }, lines: lines.map((line) => ({ ...line, line_state: state })) }),
    [`${ORDER}/packages`]: {
      packages: [{ ...PARCEL, station, collection: { how: '', collect_by: '2999-03-09T09:00:00Z' } }],
    },
    [`${ORDER}/pickup`]: { pickups: [{ stationId: 's1', state: 'READY', deadline: '2999-03-09T09:00:00Z' }] },
    [`${ORDER}/non-physical`]: {
      paid: true,
      items: [
        { id: 'r1', kind: 'SERVICE', state: 'DONE', scheduled_for: '2026-03-03T07:00:00Z' },
        { id: 'r2', kind: 'SERVICE', state: 'BOOKED', scheduled_for: '2999-03-03T07:00:00Z' },
      ],
    },
  };
  const first = () =>
    screen
      .getAllByText(/^(Collect (at|by) .*\w|Booked for .*|Cancellation requested\.|The PIN is .*)$/)
      .map(({ props }) => props.children);
  const { queries } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  const rest = ['Booked for 3 Mar 2999, 10:00', expect.stringMatching(/PIN/), 'Collect at the pickup point'];
  expect(first()).toEqual(['Collect at Ntinda Point', 'Collect by 9 Mar 2999, 12:00', ...rest]);

  const refunds = [{ refund_id: 'r1', amount: '24000', refund_status: 'PENDING' }];
  answers[`${ORDER}/refund-decisions`] = { refunds };
  answers['GET /consumer/refunds/r1/status'] = { status: 'REQUESTED', amount: '24000' };
  await act(() => queries.refetchQueries());
  await settle();
  expect(first()).toEqual(['Cancellation requested.', ...rest]);
});

it.each<[string, Partial<OrderRecord>, string, object]>([
  ['goods', {}, 'delivery-partner', { deliveries: [null] }],
  ['goods', {}, 'packages', { packages: [null] }],
  [
    'used things',
    { c2c_collection: [{ line_id: 'l1', name: 'Lamp', price: '1', state: 'READY' }] },
    'returns',
    { items: [null] },
  ],
  ['food', { is_restaurant_order: true }, 'returns', { items: [null] }],
])('keeps the PIN of %s, whatever is wrong beside it: %#', async (_, more, part, answer) => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const state = 'OUT_FOR_DELIVERY';
  const order = { ...record().order, state, commerce_model: more.c2c_collection && 'C2C' };
  const fulfillmentGroup = { type: 'DELIVERY', state };
  const lines = record().lines.map((line) => ({ ...line, line_state: state, fulfillmentGroup }));
  const answers = { [ORDER]: record({ order, lines, ...more }), [`${ORDER}/${part}`]: answer };
  await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  screen.getByText(/^The PIN is not on this device/);
});

it('calls an order what the list calls it until it is paid', async () => {
  const { order } = record();
  await openOrder(record({ order: { ...order, state: 'NEW' }, payment: null }));
  screen.getByText('Not paid yet');
  await openOrder(record({ order: { ...order, state: 'NEW' } }));
  expect(screen.queryByText('Not paid yet')).toBeNull();
});

it('calls an order paid once a check has said so, also where it is read a moment behind', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { order } = record();
  const unpaid = record({ order: { ...order, state: 'NEW' }, payment: null });
  const summary = paymentSummary({ order_id: order.order_id });
  let paidAt = Number.POSITIVE_INFINITY;
  const { calls } = await openScreen(
    'OrderDetail',
    { orderId: order.order_id },
    {
      [ORDER]: () => (Date.now() < paidAt + 300 ? unpaid : record()),
      [`${ORDER}/payment`]: summary,
      [`POST /consumer/orders/${order.order_id}/payment/check`]: () => {
        paidAt = Date.now();
        return { ...summary, paid: true, can_pay: false };
      },
    },
  );
  await press('Check payment');
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(screen.queryByText('Not paid yet')).toBeNull();
  const reads = calls(ORDER).length;
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(calls(ORDER)).toHaveLength(reads);
  jest.useRealTimers();
});

it('reads with an unpaid order whether it is for codes alone, which need no PIN', async () => {
  const { order } = record();
  const { calls } = await openScreen('Orders', undefined, {
    'GET /consumer/orders': [{ ...order, state: 'NEW' }],
    [ORDER]: () => new Promise(() => undefined),
  });
  await press(/^Order /, 'link');
  expect(calls(`${ORDER}/non-physical`)).toHaveLength(1);
});

it.each([
  ['PREPARING', /To cancel, use "Cancel this item" below/, 'Cancel this item'],
  ['DELIVERY_FAILED', /For anything else, ask for help/, 'Get help with this order'],
  ['CUSTOMER_CONFIRMATION_PENDING', 'Giving the PIN at the handover confirms it.', 'Get help with PIN'],
])('tells an agent without the PIN what can be done about an order that is %s', async (line_state, text, button) => {
  const { order, lines } = record();
  await openOrder(
    record({ order: { ...order, state: line_state }, lines: lines.map((line) => ({ ...line, line_state })) }),
  );
  screen.getByText(text);
  screen.getByRole('button', { name: new RegExp(`^${button}`) });
});

it('asks for no PIN any more when every part was handed over, unless a repair is not done yet', async () => {
  const PIN_HELP = 'Get help with PIN';
  const { lines } = record();
  await openOrder(record());
  screen.getByText(PIN_HELP);
  const handedOver = { type: 'DELIVERY', state: 'SETTLEMENT_ELIGIBLE', pin_confirmed_at: '2026-03-02T12:00:00Z' };
  const done = record({ lines: lines.map((line) => ({ ...line, fulfillmentGroup: handedOver })) });
  await openOrder(done);
  expect(screen.queryByText(PIN_HELP)).toBeNull();
  const begun = new Date(Date.now() - 3_600_000).toISOString();
  const repair = { id: 'r1', kind: 'SERVICE', state: 'BOOKED', scheduled_for: begun, can_open: false };
  const answers = { [ORDER]: done, [`${ORDER}/non-physical`]: { paid: true, items: [repair] } };
  await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  screen.getByText(PIN_HELP);
});

it.each([
  ['one of each to the customer, also where lines travel together', false, 3],
  ['none to an agent, who can open none', true, 0],
])('stands without its items, and offers chats: %s', async (_, assisted, offered) => {
  const line = { ...record().lines[0], fulfillment_group_id: 'g1' } as OrderRecord['lines'][number];
  const order = record({ purchased_items: null, lines: [line, { ...line, order_line_id: 'l2' }] });
  await openScreen('OrderDetail', { orderId: 'order-00104231' }, { [ORDER]: order }, { assisted });
  screen.getAllByText('Items');
  const chats = /^(Message the merchant|Ask about this order|Delivery Partner)/;
  expect(screen.queryAllByRole('button', { name: chats })).toHaveLength(offered);
});

it.each([
  ['NEW', [`${ORDER}/payment`, 'GET /consumer/payment-methods/available']],
  ['READY_FOR_PICKUP', [`${ORDER}/pickup`]],
  // Read later, the cancellations would push the PIN of food away.
  ['OUT_FOR_DELIVERY', [`${ORDER}/merchant-cancellations`]],
])('reads what stands first for an order that is %s together with the order, and once', async (state, reads) => {
  const order = { ...record().order, state };
  let answer: (found: OrderRecord) => void = () => undefined;
  const { calls } = await openScreen('Orders', undefined, {
    'GET /consumer/orders': [order],
    [ORDER]: () => new Promise((resolve) => (answer = resolve)),
    [`${ORDER}/payment`]: paymentSummary({ order_id: order.order_id }),
    'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }] },
    [`${ORDER}/pickup`]: { pickups: [] },
    [`${ORDER}/merchant-cancellations`]: { cancellations: [] },
  });
  await press(/^Order /, 'link');
  const once = reads.map(() => 1);
  expect(reads.map((read) => calls(read).length)).toEqual(once);
  answer(record({ order, payment: state === 'NEW' ? null : { state: 'PAID' } }));
  await settle();
  await settle();
  screen.getByText('Payment and delivery');
  expect(reads.map((read) => calls(read).length)).toEqual(once);
});

it('reads the payment together with an order that opens before any list, as from the agent’s Home', async () => {
  const answers = { [ORDER]: () => new Promise(() => undefined) };
  const { calls } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  expect(calls(`${ORDER}/payment`)).toHaveLength(1);
});
