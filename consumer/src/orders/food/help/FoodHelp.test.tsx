import { answers as phone } from '@marevo/device/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Dispute } from '../../../api/calls/disputes';
import type { OrderRecord, PurchasedItem } from '../../../records/orders/orderRecord';
import { Folding } from '../../../testing/Folding';
import { noAnswer, openPart, press, refusal, settle } from '../../../testing/openScreen';
import { FoodHelp } from './FoodHelp';

const CASES = 'GET /consumer/disputes';
const REFUNDS = 'GET /consumer/orders/o1/refund-decisions';
const SEND = 'POST /consumer/orders/o1/disputes';

const dish = (id: string, line: string, product_name: string): PurchasedItem => ({
  order_line_item_id: id,
  order_line_id: line,
  quantity: 1,
  product_name,
});

const order = (items: PurchasedItem[]): OrderRecord => ({
  order: { order_id: 'o1', state: 'COMPLETE', created_at: '2026-03-02T09:00:00Z', fulfillment_type: 'DELIVERY' },
  lines: [...new Set(items.map(({ order_line_id }) => order_line_id))].map((order_line_id, index) => ({
    order_line_id,
    merchant_id: `r${index + 1}`,
    line_state: 'COMPLETE',
    line_subtotal: '5000',
  })),
  purchased_items: items,
  food_restaurants: [{ id: 'r1', name: 'Rolex Corner' }],
});

const report = (more: Partial<Dispute> = {}): Dispute => ({
  dispute_id: 'd1',
  case_number: 'C1',
  dispute_type: 'MISSING_PARTS',
  type_label: 'Missing parts',
  order_line_id: 'l1',
  stage: 'Marevo is checking your report.',
  ...more,
});

/** The server lists what it has received; `reports` holds it. */
async function open(items: PurchasedItem[], reports: Dispute[] = [], more: Record<string, unknown> = {}) {
  const answers: Record<string, unknown> = {
    [CASES]: () => ({ disputes: reports }),
    [REFUNDS]: { refunds: [] },
    [SEND]: () => {
      reports.push(report());
      return report();
    },
    ...more,
  };
  return { answers, ...(await openPart(<FoodHelp record={order(items)} />, answers)) };
}

const ROLEX = dish('i1', 'l1', 'Rolex');

it('reports the only dish at once, and the same problem once', async () => {
  const { calls } = await open([ROLEX]);
  expect(screen.queryByText('Check my reports and refunds')).toBeNull();
  await press('Report a problem');
  await press('Some food is missing');
  fireEvent.changeText(screen.getByLabelText('Tell us more (optional)'), '  No egg ');
  const send = screen.getByRole('button', { name: 'Send report to Marevo' });
  fireEvent.press(send);
  fireEvent.press(send);
  await settle();
  expect(calls(SEND).map(({ body }) => body)).toEqual([
    {
      disputeType: 'MISSING_PARTS',
      orderLineId: 'l1',
      description: 'Some food is missing: No egg',
      foodItemIds: ['i1'],
    },
  ]);
  screen.getByText('Report C1');
  await press('Report a problem');
  await press('Some food is missing');
  await press('See existing report');
  expect(calls(SEND)).toHaveLength(1);
});

it.each([
  ['in "Reply to Marevo" of report C1', { can_reply: true }],
  ['under "Talk to Marevo or cancel order"', { can_reply: true, evidence_needed: true }],
])('keeps what was written of a problem that has its report, and has it said %s', async (where, more) => {
  const { calls } = await open([ROLEX], [report(more)]);
  await press('Report a problem');
  await press('Some food is missing');
  fireEvent.changeText(screen.getByLabelText('Tell us more (optional)'), 'No tea either');
  await press('See existing report');
  screen.getByText(`This problem was reported already. Your text was not sent. Write it ${where}.`);
  expect(screen.getByLabelText('Tell us more (optional)')).toHaveProp('value', 'No tea either');
  expect(calls(SEND)).toHaveLength(0);
});

it('lets nobody report the same twice who leaves while a report is on its way', async () => {
  let arrive: (answer: Dispute) => void = () => undefined;
  const send = () => new Promise<Dispute>((resolve) => (arrive = resolve));
  const { calls } = await openPart(
    <Folding>
      <FoodHelp record={order([ROLEX])} />
    </Folding>,
    {
      [CASES]: { disputes: [] },
      [REFUNDS]: { refunds: [] },
      [SEND]: send,
    },
  );
  await press('Report a problem');
  await press('Some food is missing');
  await press('Send report to Marevo');
  await press('Fold');
  await press('Fold');
  expect(screen.getByRole('button', { name: 'Send report to Marevo' })).toBeDisabled();
  await act(async () => arrive(report()));
  await settle();
  expect(screen.getByRole('button', { name: 'Report a problem' })).toBeEnabled();
  expect(calls(SEND)).toHaveLength(1);
});

it('asks which restaurant and which dishes, and names none where the problem is another', async () => {
  const { calls } = await open([ROLEX, dish('i2', 'l1', 'Tea'), dish('i3', 'l2', 'Pilau')]);
  await press('Report a problem');
  await press('I received the wrong food');
  await press('Rolex Corner — part 1');
  expect(screen.queryByText('Send report to Marevo')).toBeNull();
  await press('1 × Tea');
  await press('✓ 1 × Tea');
  expect(screen.queryByText('Send report to Marevo')).toBeNull();
  await press('Food — part 2');
  screen.getByText('✓ 1 × Pilau');
  await press('Change problem');
  await press('My food has not arrived');
  await press('Send report to Marevo');
  expect(calls(SEND)[0]?.body).toEqual({
    disputeType: 'ITEM_NOT_RECEIVED',
    orderLineId: 'l2',
    description: 'My food has not arrived',
  });

  // The part stays chosen for the next report.
  await press('Report a problem');
  await press('Other problems');
  await press('Problem with payment');
  await press('Send report to Marevo');
  expect(calls(SEND)[1]?.body).toMatchObject({ disputeType: 'PAYMENT', orderLineId: 'l2' });
});

it.each([
  [
    'arrived although its answer was lost',
    (reports: Dispute[]) => {
      reports.push(report());
      noAnswer();
    },
    'Report C1',
  ],
  ['was refused', () => refusal(409, 'This order is too old.'), 'This order is too old.'],
])('tells when a report %s', async (_, answer, text) => {
  const reports: Dispute[] = [];
  await open([ROLEX], reports, { [SEND]: () => answer(reports) });
  await press('Report a problem');
  await press('Some food is missing');
  await press('Send report to Marevo');
  screen.getByText(text);
  expect(screen.queryByRole('alert') === null).toBe(text === 'Report C1');
});

it('sends nothing while earlier reports are not known', async () => {
  const { answers, calls } = await open([ROLEX]);
  await press('Report a problem');
  await press('Some food is missing');
  answers[CASES] = () => refusal(503, 'Busy');
  await press('Send report to Marevo');
  screen.getByText('Could not check your earlier reports. Try again before sending.');
  screen.getByText(/^Checking your latest reports/);
  expect(screen.getByRole('button', { name: 'Send report to Marevo' })).toBeDisabled();
  expect(calls(SEND)).toHaveLength(0);

  answers[CASES] = { disputes: [] };
  await press('Check again');
  await press('Send report to Marevo');
  expect(calls(SEND)).toHaveLength(1);
});

it('adds what a report asks for, and keeps a reply until it was sent', async () => {
  const REPLY = 'POST /consumer/disputes/d1/reply';
  const EVIDENCE = 'POST /consumer/disputes/d1/evidence';
  const wanted = { requirement: 'PHOTO_REQUIRED', items: ['The bag', 'The bill'] };
  const first = report({ can_add_evidence: true, can_reply: true, evidence_requirement: wanted });
  const { answers, calls } = await open([ROLEX], [first], {
    [REPLY]: () => refusal(400, 'Too short.'),
    [EVIDENCE]: first,
  });
  screen.getByText('Evidence you can add: The bag; The bill');
  expect(screen.queryByText('Add video')).toBeNull();
  phone.photo = null;
  await press('Add photo');
  expect(calls(EVIDENCE)).toHaveLength(0);
  expect(screen.queryByRole('alert')).toBeNull();
  phone.photo = { base64: 'AAAA', mimeType: 'image/jpeg' };
  await press('Add photo');
  expect(calls(EVIDENCE)[0]?.body).toEqual({ kind: 'PHOTO', file: 'AAAA' });

  const reply = () => screen.getByLabelText('Reply to Marevo');
  fireEvent.changeText(reply(), 'Yes');
  await press('Send reply');
  screen.getByText('Too short.');
  expect(reply()).toHaveProp('value', 'Yes');
  answers[REPLY] = first;
  await press('Send reply');
  expect(reply()).toHaveProp('value', '');
});

it('says what became of each refund', async () => {
  const refund = (refund_status: string, amount_approved?: string) => ({
    refund_id: refund_status,
    refund_status,
    amount: '5000.00',
    decision: { decision: 'X', amount_approved, reason: `About ${refund_status}` },
  });
  await open([ROLEX], [], {
    [REFUNDS]: { refunds: [refund('COMPLETED', '3000'), refund('REJECTED', '0'), refund('APPROVED', '5000')] },
  });
  screen.getByText('Refund sent');
  screen.getByText('Refund not approved');
  screen.getByText('About REJECTED');
  screen.getByText('Approved: UGX 3,000 of UGX 5,000');
  expect(screen.getAllByText('UGX 5,000')).toHaveLength(2);
});

const refunds = (...states: string[]) => ({
  refunds: states.map((refund_status) => ({ refund_id: refund_status, amount: '5000', refund_status })),
});

it.each<[string, number, { states?: string[]; payment?: string; answer?: unknown }]>([
  ['was cancelled, and has no refund', 1, {}],
  ['was cancelled, and whose refund was refused', 1, { answer: refunds('REJECTED') }],
  ['was cancelled, and is paid back', 0, { answer: refunds('REJECTED', 'PENDING') }],
  ['was cancelled, while its refunds are being read', 0, { answer: noAnswer }],
  ['was cancelled unpaid', 0, { payment: 'UNPAID' }],
  ['was cancelled in part', 0, { states: ['CUSTOMER_CANCELLED', 'PREPARING'] }],
])('says whom to ask for the money of a meal that %s: %i', async (_, count, { states, payment = 'PAID', answer }) => {
  const lines = (states ?? ['CUSTOMER_CANCELLED']).map((line_state, index) => ({
    ...{ order_line_id: `l${index}`, merchant_id: 'r1', line_subtotal: '5000' },
    line_state,
  }));
  await openPart(<FoodHelp record={{ ...order([ROLEX]), lines, payment: { state: payment } }} />, {
    [CASES]: { disputes: [] },
    [REFUNDS]: answer ?? refunds(),
  });
  expect(screen.queryAllByText('Check with Marevo if the money has not arrived.')).toHaveLength(count);
});
