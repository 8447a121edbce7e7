import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { OrderLine } from '../../records/orders/orderRecord';
import { type Answers, noAnswer, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { problemText } from './problemChoices';

const AT = '/consumer/orders/o1';
const CANCEL = 'POST /consumer/cancellations';
const REPORT = `POST ${AT}/report-problem`;

const line = (id: string, more: Partial<OrderLine> = {}): OrderLine => ({
  order_line_id: id,
  merchant_id: 'kasozi',
  merchant: { business_name: 'Kasozi General Store' },
  line_state: 'PREPARING',
  line_subtotal: '24000.00',
  ...more,
});

interface Opening {
  payment?: { state: string };
  assisted?: boolean;
}

const open = async (lines: OrderLine[], more: Answers = {}, { payment, assisted }: Opening = {}) => {
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const shop = await openScreen(
    'OrderDetail',
    { orderId: 'o1' },
    { [`GET ${AT}`]: { order, lines, payment }, ...more },
    { assisted },
  );
  await screen.findAllByText('Items');
  return shop;
};

const tapTwice = async (name: string) => {
  const button = screen.getByRole('button', { name });
  fireEvent.press(button);
  fireEvent.press(button);
  await settle();
};

afterEach(() => setOnline(true));

it('offers to write to each shop once, to cancel what has not left, and no report before all was received', async () => {
  const fulfillmentGroup = {
    type: 'DELIVERY',
    state: 'RIDER_ASSIGNED',
    merchant_dispatched_at: '2026-03-02T10:00:00Z',
  };
  const lines = [
    line('a'),
    line('b', { fulfillmentGroup }),
    line('c', { line_state: 'OUT_FOR_DELIVERY' }),
    line('d', { line_state: 'SETTLEMENT_ELIGIBLE' }),
  ];
  await open(lines, {}, { assisted: false });
  expect(screen.getAllByText('Message the merchant')).toHaveLength(1);
  expect(screen.getAllByText('Cancel this item')).toHaveLength(1);
  expect(screen.queryByText(/^Report a problem/)).toBeNull();
});

it.each([
  ['Cancel this item', 'PREPARING', 'Connect to the internet to do this.'],
  ['Report a problem with this order', 'SETTLEMENT_ELIGIBLE', 'Could not refresh. This order may have changed.'],
])('closes "%s" while offline, and says why', async (name, line_state, reason) => {
  await open([line('a', { line_state })]);
  const button = () => screen.getByRole('button', { name: new RegExp(`^${name}`) });
  expect(button()).toBeEnabled();
  act(() => setOnline(false));
  expect(button()).toBeDisabled();
  screen.getByText(reason);
});

it.each([
  ['PAID', 2],
  ['UNPAID', 0],
])('says that medicines wait for their shop only once they are paid: %s', async (state, times) => {
  const purchased_items = [{ order_line_item_id: 'i', order_line_id: 'a', quantity: 1, health_purchase: {} }];
  const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const lines = [line('a', { line_state: 'NEW' }), line('b', { line_state: 'NEW' })];
  await open([], { [`GET ${AT}`]: { order, lines, purchased_items, payment: { state } } });
  expect(screen.queryAllByText('Waiting for the shop')).toHaveLength(times);
});

it.each([
  ['Get help with this order', undefined],
  ['I need help', {}],
])(
  'says what else goes with one thing of a shop, and where it alone is cancelled: %s',
  async (help, health_purchase) => {
    const bought = (order_line_id: string, product_name: string, Colour: string) => ({
      order_line_item_id: product_name,
      order_line_id,
      quantity: 2,
      product_name,
      variant_options: { Colour },
      health_purchase,
    });
    const order = {
      order_id: 'o1',
      state: 'PREPARING',
      created_at: '2026-03-02T09:05:00Z',
      fulfillment_type: 'PICKUP',
    };
    const purchased_items = [bought('a', 'Soap', 'Blue'), bought('b', 'Rice', ''), bought('a', 'Sugar', 'Brown')];
    await open([], { [`GET ${AT}`]: { order, lines: [line('a'), line('b')], purchased_items } });
    const [first, second] = screen.getAllByText('Cancel this item');
    screen.getByText('Soap (Blue), Sugar (Brown)');
    fireEvent.press(first);
    await settle();
    screen.getByText('This cancels all of it: 2 × Soap (Blue), 2 × Sugar (Brown).');
    screen.getByRole('button', { name: help });
    const forSome = `For only some of it, use "${help}".`;
    await press(forSome);
    screen.getByRole('button', { name: 'Send to Marevo Support' });
    fireEvent.press(second);
    await settle();
    screen.getByText('This cancels all of it: 2 × Rice.');
    screen.getByText(forSome);
    expect(screen.queryByRole('button', { name: forSome })).toBeNull();
  },
);

it('closes the question about a cancellation at the phone’s way back, and leaves the order only after that', async () => {
  const { container } = await open([line('a')]);
  await press('Cancel this item');
  await pressBack();
  expect(screen.queryByRole('button', { name: 'Request cancellation' })).toBeNull();
  expect(container.getCurrentRoute()?.name).toBe('OrderDetail');
  await pressBack();
  expect(container.getCurrentRoute()?.name).not.toBe('OrderDetail');
});

it('asks for a cancellation once, also when the answer is lost', async () => {
  const refunds = [{ refund_id: 'older', amount: '24000' }];
  const { calls } = await open([line('a')], {
    [`GET ${AT}/refund-decisions`]: () => ({ refunds }),
    'GET /consumer/refunds/r1/status': { status: 'REQUESTED', amount: '24000.00' },
    [CANCEL]: () => {
      refunds.push({ refund_id: 'r1', amount: '24000.00' });
      noAnswer();
    },
  });
  await press('Cancel this item');
  await tapTwice('Request cancellation');
  act(() => setOnline(true));
  await settle();
  expect(calls(CANCEL).map(({ body }) => body)).toEqual([
    { orderLineId: 'a', reasonCode: 'CHANGED_MIND', amount: 24000 },
  ]);
  screen.getByText('Cancellation requested — pending review.');
  screen.getByText('Refund requested. Waiting for approval by Marevo Finance. · UGX 24,000');
});

it('finds a lost request by its refund, also where that holds a tax that the shop has added', async () => {
  const refunds: object[] = [];
  const { calls } = await open([line('f'), line('g', { line_subtotal: '9600', line_state: 'OUT_FOR_DELIVERY' })], {
    [`GET ${AT}/refund-decisions`]: () => ({ refunds }),
    [CANCEL]: () => {
      refunds.push({ refund_id: 'r1', amount: '28320.00', refund_status: 'PENDING' });
      return refusal(502, 'Lost');
    },
  });
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  expect(calls(CANCEL)).toHaveLength(1);
});

it('asks for nothing before the refunds are known, and finds a lost request after the page was left', async () => {
  let refunds: object[] | undefined;
  const answers = {
    [`GET ${AT}/refund-decisions`]: () => (refunds ? { refunds } : refusal(503, 'Busy')),
    [CANCEL]: () => {
      refunds = undefined;
      return refusal(502, 'Lost');
    },
  };
  const { calls, container } = await open([line('b')], answers);
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText('Busy');
  expect(calls(CANCEL)).toHaveLength(0);
  refunds = [];
  await press('Request cancellation');
  screen.getByText(/may have gone through/);
  expect(calls(CANCEL)).toHaveLength(1);

  act(() => container.goBack());
  act(() => container.navigate('OrderDetail', { orderId: 'o1' }));
  await settle();
  // The shop could not supply another part.
  refunds = [{ refund_id: 'r3', amount: '5000' }];
  await press('Request cancellation');
  expect(screen.queryByText(/^Cancellation requested/)).toBeNull();
  refunds = [...refunds, { refund_id: 'r2', amount: '24000' }];
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  expect(calls(CANCEL)).toHaveLength(1);
});

it('tells the refunds of two parts apart that cost the same', async () => {
  const refunds: object[] = [];
  let isBusy = true;
  const { calls } = await open([line('a'), line('b', { line_state: 'OUT_FOR_DELIVERY' })], {
    [`GET ${AT}/refund-decisions`]: () => ({ refunds }),
    [CANCEL]: () => {
      if (!isBusy) refunds.push({ refund_id: 'r1', amount: '24000', refund_status: 'PENDING' });
      return refusal(503, 'Busy');
    },
  });
  await press('Cancel this item');
  await press('Request cancellation');
  // The shop could not supply the other part.
  refunds.push({ refund_id: 'r9', amount: '24000', refund_status: 'APPROVED' });
  await press('Request cancellation');
  screen.getByText(/tap again to send it once more/);
  isBusy = false;
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  expect(calls(CANCEL)).toHaveLength(2);
});

it('tells what became of a request once the order has moved on, and at a tap on "Refresh"', async () => {
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const purchased_items = [{ order_line_item_id: 'i', order_line_id: 'a', quantity: 1, health_purchase: {} }];
  const refund = { status: 'REQUESTED', payout_status: '', amount: '24000' };
  const { queries } = await open([], {
    [`GET ${AT}`]: () => ({ order: { ...order }, lines: [line('a')], purchased_items }),
    [`GET ${AT}/refund-decisions`]: { refunds: [] },
    [CANCEL]: { refund_id: 'r1' },
    'GET /consumer/refunds/r1/status': () => ({ ...refund }),
  });
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText(/^Refund requested/);
  order.state = 'CUSTOMER_CANCELLED';
  refund.status = 'APPROVED';
  await act(() => queries.refetchQueries({ queryKey: ['order-detail'] }));
  await settle();
  screen.getByText(/^Refund approved/);
  refund.payout_status = 'PAID';
  await press('Refresh');
  screen.getByText(/^Refund paid/);
  refund.amount = '0';
  await press('Refresh');
  expect(screen.queryByText(/^Refund/)).toBeNull();
});

it.each([
  ['PAID', 'DELIVERY', [1, 1, 1]],
  ['PAID', 'PICKUP', [1, 0, 0]],
  ['AWAITING_PAYMENT', 'DELIVERY', [0, 0, 0]],
])(
  'says what a cancellation asks for, and what a parcel does that comes all the same: %s, %s',
  async (state, type, said) => {
    const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', fulfillment_type: type };
    const lines = [line('a', { line_state: 'NEW', fulfillmentGroup: { type, state: 'UNASSIGNED' } })];
    const delivery = type === 'DELIVERY' ? { total: '32500' } : undefined;
    await open([], {
      [`GET ${AT}`]: { order, lines, payment: { state }, delivery },
      [`GET ${AT}/refund-decisions`]: { refunds: [] },
      'GET /consumer/refunds/r1/status': { status: 'REQUESTED', amount: '24000.00' },
      [CANCEL]: { refund_id: 'r1' },
    });
    const count = (text: RegExp) => screen.queryAllByText(text).length;
    await press('Cancel this item');
    const before = [count(/^This asks for the money back\./), count(/Marevo decides whether money for the delivery/)];
    await press('Request cancellation');
    expect([...before, count(/giving the PIN means taking it/)]).toEqual(said);
  },
);

it('promises no money back for what nobody has paid, unless Marevo has decided so', async () => {
  const refund = { status: 'REQUESTED', amount: '24000' };
  const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const { queries } = await open([], {
    [`GET ${AT}`]: () => ({ order: { ...order }, lines: [line('a', { line_state: order.state })], payment: null }),
    [`GET ${AT}/refund-decisions`]: { refunds: [] },
    [CANCEL]: { refund_id: 'r1' },
    'GET /consumer/refunds/r1/status': () => ({ ...refund }),
  });
  const refetch = async () => {
    await act(() => queries.refetchQueries());
    await settle();
  };
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  expect(screen.queryByText(/^Refund/)).toBeNull();
  order.state = 'CANCELLED';
  await refetch();
  expect(screen.queryByText(/^Refund/)).toBeNull();
  refund.status = 'APPROVED';
  await refetch();
  screen.getByText(/^Refund approved/);
});

it('has nobody check the delivery of what is collected', async () => {
  const part = (type: string, state: string) => line(type + state, { fulfillmentGroup: { type, state } });
  await open([part('PICKUP', 'UNASSIGNED'), part('PICKUP', 'READY_FOR_PICKUP'), part('DELIVERY', 'UNASSIGNED')]);
  const shown = screen.getAllByText(/^(Pickup|Delivery) · (?!placed)/).map(({ props }) => props.children);
  expect(shown).toEqual(['Pickup · Ready for pickup', 'Delivery · Check delivery']);
});

it('looks for a delivery partner only once the shop has packed', async () => {
  const fulfillmentGroup = { type: 'DELIVERY', state: 'AWAITING_RIDER_ASSIGNMENT' };
  await open(['NEW', 'PREPARING', 'READY'].map((line_state) => line(line_state, { line_state, fulfillmentGroup })));
  expect(screen.getAllByText('Delivery')).toHaveLength(2);
  expect(screen.getAllByText('Delivery · Finding a Delivery Partner')).toHaveLength(1);
});

it('tells of a request that was refused, and lets it be made again', async () => {
  const statuses = ['REQUESTED'];
  const { calls, container } = await open([line('a')], {
    [`GET ${AT}/refund-decisions`]: { refunds: [] },
    [CANCEL]: () => ({ refund_id: `r${statuses.length}` }),
    'GET /consumer/refunds/r1/status': () => ({ status: statuses[0], amount: '24000' }),
  });
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  statuses.unshift('REJECTED');
  act(() => container.goBack());
  act(() => container.navigate('OrderDetail', { orderId: 'o1' }));
  await screen.findByText('Marevo did not approve the cancellation of this item.');
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  expect(calls(CANCEL)).toHaveLength(2);
});

it.each([
  ['asks again after one that was refused', 'REJECTED', '9600', 1],
  ['asks although a refund waits that may be of another part', 'PENDING', '24000', 1],
])('before a cancellation, %s', async (_, refund_status, otherPrice, requests) => {
  const { calls } = await open([line('a'), line('b', { line_state: 'OUT_FOR_DELIVERY', line_subtotal: otherPrice })], {
    [`GET ${AT}/refund-decisions`]: { refunds: [{ refund_id: 'r1', amount: '24000.00', refund_status }] },
    [CANCEL]: { refund_id: 'r2' },
  });
  await press('Cancel this item');
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  expect(calls(CANCEL)).toHaveLength(requests);
});

it.each([
  ['a paid order', 'PAID'],
  ['an order that is not paid', 'UNPAID'],
])(
  'shows what was asked to be cancelled of %s on another phone or before a restart, and offers only the rest',
  async (_, state) => {
    const more = {
      [`GET ${AT}/refund-decisions`]: { refunds: [{ refund_id: 'r1', amount: '24000.00', refund_status: 'PENDING' }] },
      'GET /consumer/refunds/r1/status': { status: 'PENDING', amount: '24000' },
    };
    const bakery = { business_name: 'Bukoto Bakery' };
    const other = line('b', { merchant_id: 'bakery', merchant: bakery, line_subtotal: '9600' });
    await open([line('a'), other], more, { payment: { state } });
    screen.getByText('Cancellation requested — pending review.');
    screen.getByRole('button', { name: 'Cancel this item: Bukoto Bakery' });
    expect(screen.queryByRole('button', { name: 'Cancel this item: Kasozi General Store' })).toBeNull();
    await press('Cancel this item: Bukoto Bakery');
    expect(screen.queryByText(/is already requested/)).toBeNull();
  },
);

it.each([
  ['two parts cost the same', '24000.00', '24000'],
  ['a promo code made it cheaper', '9600.00', '21600'],
  ['a promo code made it nearly as cheap as the other', '21000.00', '21600'],
])('says that a refund waits which may be for the part that is to be cancelled, since %s', async (_, other, amount) => {
  const more = {
    [`GET ${AT}/refund-decisions`]: { refunds: [{ refund_id: 'r1', amount, refund_status: 'PENDING' }] },
    'GET /consumer/refunds/r1/status': { status: 'REQUESTED', amount },
  };
  const bakery = { business_name: 'Bukoto Bakery' };
  await open([line('a'), line('b', { merchant: bakery, line_subtotal: other })], more, { payment: { state: 'PAID' } });
  await press('Cancel this item: Kasozi General Store');
  screen.getByText(/^A refund of UGX 2[41],[06]00 is already requested/);
  expect(screen.getByRole('button', { name: 'Request cancellation' })).toBeEnabled();
});

it('takes no other part for cancelled whose price is what comes back for this one after a promo code', async () => {
  const refunds: object[] = [];
  const bakery = { business_name: 'Bukoto Bakery' };
  await open([line('a'), line('b', { merchant: bakery, line_subtotal: '21600' })], {
    [`GET ${AT}/refund-decisions`]: () => ({ refunds }),
    [CANCEL]: () => {
      refunds.push({ refund_id: 'r1', amount: '21600', refund_status: 'PENDING' });
      return { refund_id: 'r1' };
    },
  });
  await press('Cancel this item: Kasozi General Store');
  await press('Request cancellation');
  screen.getByText('Cancellation requested — pending review.');
  screen.getByRole('button', { name: 'Cancel this item: Bukoto Bakery' });
});

it('names the money that comes back, where less was approved than was asked for', async () => {
  const decision = { decision: 'PARTIALLY_APPROVED', amount_approved: '4800.00' };
  const more = {
    [`GET ${AT}/refund-decisions`]: {
      refunds: [{ refund_id: 'r1', amount: '24000', refund_status: 'COMPLETED', refund_status_text: 'Sent', decision }],
    },
    'GET /consumer/refunds/r1/status': { status: 'POSTED', payout_status: 'PAID', amount: '24000' },
  };
  await open([line('a')], more, { payment: { state: 'PAID' } });
  screen.getByText('Refund paid to the account that paid for the order. · UGX 4,800');
  await press('More order details');
  screen.getByText('UGX 4,800 · Sent');
});

it('leaves the form of one part open when the answer about another comes', async () => {
  let answer = (_: object) => undefined as unknown;
  await open([line('d'), line('e')], {
    [`GET ${AT}/refund-decisions`]: { refunds: [] },
    [CANCEL]: () => new Promise((resolve) => (answer = resolve)),
  });
  const openForm = async () => {
    fireEvent.press(screen.getAllByText('Cancel this item')[0]);
    await settle();
  };
  await openForm();
  await press('Request cancellation');
  await openForm();
  await act(async () => void answer({}));
  await settle();
  screen.getByText('Cancellation requested — pending review.');
  screen.getByRole('button', { name: 'Request cancellation' });
});

it('shows a request on its way, and then its outcome, to whoever comes back to the page', async () => {
  let answer = (_: object) => undefined as unknown;
  const answers = {
    [`GET ${AT}/refund-decisions`]: { refunds: [] },
    [CANCEL]: () => new Promise((resolve) => (answer = resolve)),
  };
  const { container, calls } = await open([line('c')], answers);
  await press('Cancel this item');
  await press('Request cancellation');
  act(() => container.goBack());
  act(() => container.navigate('OrderDetail', { orderId: 'o1' }));
  await settle();
  expect(screen.getByRole('button', { name: 'Requesting…' })).toBeDisabled();
  await act(async () => void answer({}));
  await settle();
  screen.getByText('Cancellation requested — pending review.');
  expect(calls(CANCEL)).toHaveLength(1);
});

it('reports a problem with an order that was received, again where the order shows none', async () => {
  const answers = [refusal(503, 'Busy'), {}];
  const { calls } = await open([line('a', { line_state: 'SETTLEMENT_ELIGIBLE' })], { [REPORT]: () => answers.shift() });
  await press('Report a problem with this order');
  await press('What happened?');
  fireEvent.press(screen.getByText('Items missing'));
  fireEvent.changeText(screen.getByLabelText('Describe the problem'), ' No sugar ');
  await press('Cancel');
  await press('Report a problem with this order');
  await tapTwice('Submit report');
  expect(calls(REPORT)).toHaveLength(1);
  fireEvent.changeText(screen.getByLabelText('Describe the problem'), ' No salt ');
  await tapTwice('Submit report');
  expect(calls(REPORT).map(({ body }) => body)).toEqual([
    { evidenceType: 'TEXT', descriptionText: 'Items missing. No sugar' },
    { evidenceType: 'TEXT', descriptionText: 'Items missing. No salt' },
  ]);
  screen.getByText(/^Thanks — we've received your report/);
});

it('thanks for a report whose answer was lost, once the order shows its problem', async () => {
  const lines = [line('a', { line_state: 'SETTLEMENT_ELIGIBLE' })];
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  let seen: unknown = { order, lines };
  const { calls, queries } = await open(lines, {
    [`GET ${AT}`]: () => seen,
    [REPORT]: () => {
      seen = refusal(503, 'Busy');
      return refusal(504, 'Lost');
    },
  });
  await press('Report a problem with this order');
  fireEvent.changeText(screen.getByLabelText('Describe the problem'), 'No sugar');
  await press('Submit report');
  screen.getByText(/may have gone through/);
  seen = { order: { ...order, state: 'DISPUTED' }, lines };
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText(/^Thanks — we've received your report/);
  expect(screen.queryByText(/may have gone through/)).toBeNull();
  expect(calls(REPORT)).toHaveLength(1);
});

it.each([
  ['Other problem', ' ', ''],
  ['', '', ''],
  ['Items missing', '', 'Items missing'],
  ['', 'Late', 'Late'],
])('sends "%s" with "%s" as "%s"', (choice, words, text) => expect(problemText(choice, words)).toBe(text));
