import { answers as phone } from '@marevo/device/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Folding } from '../../testing/Folding';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OrderTrust0154 } from './OrderTrust0154';

const DISPUTES = 'GET /consumer/disputes';
const OPEN = 'POST /consumer/orders/o1/disputes';
const RATINGS = 'GET /consumer/orders/o1/rating-eligibility';
const RATE = 'POST /consumer/service-reviews';
const CHANGE = 'PATCH /consumer/service-reviews/r1';

const open = (answers: Answers, lines: string[] = ['l1']) =>
  openPart(<OrderTrust0154 orderId="o1" lines={lines.map((order_line_id) => ({ order_line_id }))} />, answers);
const field = (name: string) => screen.getByLabelText(name);
async function choose(name: string, option: string) {
  await press(name);
  fireEvent.press(screen.getByRole('menuitem', { name: option }));
  await settle();
}

const dispute = (more: object = {}) => ({
  dispute_id: 'd1',
  case_number: 'C1',
  dispute_type: 'DEFECTIVE',
  type_label: 'Defective',
  order_line_id: 'l1',
  stage: 'Open',
  ...more,
});
const review = (version: number) => ({
  review_id: 'r1',
  status: 'ACTIVE',
  rating: 1,
  can_edit: true,
  can_delete: false,
  version,
});
const parts = (merchant: object) => ({
  parts: [
    { order_line_id: 'l1', merchant_name: 'Kasozi', merchant, delivery: { eligible: false, reason: 'Not yet.' } },
  ],
});

it('sends one form and leaves the words of the others', async () => {
  const answers: Answers = {
    [DISPUTES]: { disputes: [dispute({ can_reply: true })] },
    [RATINGS]: parts({ eligible: true }),
    [RATE]: () => {
      answers[RATINGS] = parts({ eligible: false, review: review(1) });
    },
  };
  const { calls } = await open(answers);
  expect(screen.queryByText('Which merchant?')).toBeNull();
  expect(screen.getByText('Delivery: Not yet.')).toBeVisible();
  fireEvent.changeText(field('Describe what happened'), ' ');
  fireEvent.changeText(field('Your reply'), 'Yes');
  await choose('Stars: Kasozi', '1 - Very poor');
  const submit = screen.getByRole('button', { name: 'Submit rating: Kasozi' });
  fireEvent.press(submit);
  fireEvent.press(submit);
  await settle();
  expect(calls(RATE).map(({ body }) => body)).toEqual([
    { reviewType: 'MERCHANT', orderId: 'o1', orderLineId: 'l1', rating: 1 },
  ]);
  expect(screen.getByText('Kasozi: 1 star')).toBeVisible();
  expect(field('Describe what happened').props.value).toBe(' ');
  expect(field('Your reply').props.value).toBe('Yes');
});

it('looks for a dispute whose answer was lost before it opens another', async () => {
  const answers: Answers = {
    [DISPUTES]: { disputes: [] },
    [OPEN]: () => {
      answers[DISPUTES] = noAnswer;
      return noAnswer();
    },
  };
  const { calls } = await open(answers, ['l1', 'l2']);
  await choose('What is the problem?', 'The item does not work');
  fireEvent.changeText(field('Describe what happened'), 'Cold');
  await press('Open dispute');
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
  await press('Open dispute');
  expect(calls(OPEN).map(({ body }) => body)).toEqual([{ disputeType: 'DEFECTIVE', description: 'Cold' }]);
  expect(field('Describe what happened').props.value).toBe('Cold');

  answers[DISPUTES] = { disputes: [dispute()] };
  await press('Open dispute');
  expect(calls(OPEN)).toHaveLength(1);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByText('Case C1 · Defective')).toBeVisible();
  expect(field('Describe what happened').props.value).toBe('');
});

it('shows the disputes that could not be read before another is opened', async () => {
  const answers: Answers = { [DISPUTES]: () => refusal(503, 'Busy'), [OPEN]: {} };
  const { calls } = await open(answers);
  await choose('What is the problem?', 'The item does not work');
  fireEvent.changeText(field('Describe what happened'), 'Cold');
  await press('Open dispute');
  expect(screen.getByRole('alert')).toHaveTextContent('Busy');
  answers[DISPUTES] = { disputes: [dispute()] };
  await press('Open dispute');
  expect(screen.getByText('Case C1 · Defective')).toBeVisible();
  expect(screen.getByRole('alert')).toHaveTextContent(/^What was sent before is now shown above/);
  expect(calls(OPEN)).toEqual([]);
  await press('Open dispute');
  expect(calls(OPEN).map(({ body }) => body)).toEqual([{ disputeType: 'DEFECTIVE', description: 'Cold' }]);
});

it('shows a dispute on its way to whoever comes back, and keeps the words of one that was refused', async () => {
  let refuse: () => void = () => undefined;
  const answers: Answers = {
    [DISPUTES]: { disputes: [] },
    [OPEN]: () => new Promise((resolve) => (refuse = () => resolve(refusal(422, 'Say a little more.')))),
  };
  const { calls } = await openPart(
    <Folding>
      <OrderTrust0154 orderId="o2" lines={[{ order_line_id: 'l1' }]} />
    </Folding>,
    { ...answers, 'POST /consumer/orders/o2/disputes': answers[OPEN] },
  );
  await choose('What is the problem?', 'The item does not work');
  fireEvent.changeText(field('Describe what happened'), 'Cold');
  await press('Open dispute');
  await press('Fold');
  await press('Fold');
  expect(screen.getByRole('button', { name: 'Open dispute' })).toBeDisabled();
  await press('Fold');
  await act(async () => refuse());
  await settle();
  await press('Fold');
  expect(calls('POST /consumer/orders/o2/disputes')).toHaveLength(1);
  expect(screen.getByRole('alert')).toHaveTextContent('Say a little more.');
  expect(field('Describe what happened').props.value).toBe('Cold');
});

it('keeps a reply to a case that was closed meanwhile, and a photo that has not arrived', async () => {
  const [reply, evidence] = ['POST /consumer/disputes/d1/reply', 'POST /consumer/disputes/d1/evidence'];
  const answers: Answers = {
    [DISPUTES]: { disputes: [dispute({ can_reply: true, can_add_evidence: true })] },
    [evidence]: noAnswer,
    [reply]: () => {
      answers[DISPUTES] = { disputes: [dispute({ can_add_evidence: true })] };
      return refusal(503, 'Busy');
    },
  };
  const { calls } = await open(answers);
  await press('Add a photo');
  answers[evidence] = {};
  await press('Send this photo again');
  expect(calls(evidence)).toHaveLength(2);
  expect(screen.queryByText('Send this photo again')).toBeNull();

  fireEvent.changeText(field('Your reply'), 'It never worked');
  await press('Send reply');
  expect(field('Your reply').props.value).toBe('It never worked');
  expect(screen.getByRole('alert')).toHaveTextContent('It may have gone through.');
  expect(screen.getByRole('button', { name: 'Send reply' })).toBeDisabled();
});

it('sends a refused change again with the version that was read since', async () => {
  const answers: Answers = {
    [RATINGS]: parts({ eligible: false, review: review(1) }),
    [CHANGE]: () => {
      answers[RATINGS] = parts({ eligible: false, review: review(2) });
      return refusal(409, 'This was changed meanwhile.');
    },
  };
  const { calls } = await open(answers);
  fireEvent.changeText(field('Change your comment (optional)'), 'Late');
  await press('Save changes');
  expect(screen.getByRole('alert')).toHaveTextContent('This was changed meanwhile.');
  answers[CHANGE] = {};
  await press('Save changes');
  expect(calls(CHANGE).map(({ body }) => body)).toEqual([
    { text: 'Late', expectedVersion: 1 },
    { text: 'Late', expectedVersion: 2 },
  ]);
  expect(field('Change your comment (optional)').props.value).toBe('');
});

it('adds a video to a dispute, and says why one can not be added', async () => {
  const evidence = 'POST /consumer/disputes/d1/evidence';
  const { calls } = await open({ [DISPUTES]: { disputes: [dispute({ can_add_evidence: true })] }, [evidence]: {} });
  phone.fileBytes = new Uint8Array([1, 2, 3]);
  const { video } = phone;
  phone.video = video && { ...video, seconds: 90 };
  await press('Add a video');
  expect(screen.getByRole('alert')).toHaveTextContent(/too long/);
  phone.video = null;
  await press('Add a video');
  expect(calls(evidence)).toEqual([]);
  phone.video = video;
  await press('Add a video');
  expect(calls(evidence).map(({ body }) => body)).toEqual([{ kind: 'VIDEO', file: 'AQID' }]);
});

it('explains a refund by its reason, and how to object to it', async () => {
  const refund = (refund_id: string, decision: string, can_dispute: boolean) => ({
    refund_id,
    amount: '5000',
    refund_status: decision,
    refund_status_text: decision,
    can_dispute,
    decision: { decision, reason: 'Sent already.' },
  });
  await open({
    'GET /consumer/orders/o1/refund-decisions': {
      refunds: [refund('a', 'REJECTED', true), refund('b', 'APPROVED', false)],
    },
  });
  expect(screen.getByText('Why: Sent already.')).toBeVisible();
  expect(screen.getByText('Sent already.')).toBeVisible();
  expect(screen.getAllByText(/^Think this is wrong\?/)).toHaveLength(1);
});

it('names the shop of each case, rating and refund, where an order has several', async () => {
  const lines = [
    { order_line_id: 'l1', merchant_name: 'Kasozi', line_subtotal: '5000.00' },
    { order_line_id: 'l2', merchant_name: 'Owino', line_subtotal: '7000.00' },
  ];
  const part = {
    order_line_id: 'l2',
    merchant_name: 'Owino',
    merchant: { eligible: true },
    delivery: { eligible: true },
  };
  const refund = (amount: string) => ({ refund_id: amount, amount, refund_status: 'APPROVED' });
  await openPart(<OrderTrust0154 orderId="o1" lines={lines} />, {
    [DISPUTES]: { disputes: [dispute()] },
    [RATINGS]: { parts: [...parts({ eligible: true }).parts, part] },
    'GET /consumer/orders/o1/refund-decisions': { refunds: [refund('7000'), refund('1200')] },
  });
  screen.getByText('Case C1 · Defective · Kasozi');
  screen.getByText('Delivery, Kasozi: Not yet.');
  screen.getByText('Rate the delivery from Owino');
  screen.getByText('UGX 7,000 · Owino');
  screen.getByText('UGX 1,200');
});

it.each([
  ['that nobody has paid', 'UNPAID', 0],
  ['that was paid', 'PAID', 1],
])('lists what a cancellation has asked for only of an order %s', async (_, state, count) => {
  const refund = { refund_id: 'r1', amount: '5000', refund_status: 'PENDING', refund_status_text: 'Being decided' };
  const { queries } = await open({ 'GET /consumer/orders/o1/refund-decisions': { refunds: [refund] } });
  screen.getByText(/Being decided/);
  act(() => void queries.setQueryData(['order-detail', 'o1'], { order: {}, lines: [], payment: { state } }));
  await settle();
  expect(screen.queryAllByText(/Being decided/)).toHaveLength(count);
});
