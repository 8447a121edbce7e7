import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AssetDealStep } from '../../records/assets/AssetDeal';
import { noAnswer, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { DEAL_AT, dealCheckout, dealDetail, dealRecord } from './testing/dealAnswers';

const DEAL = `GET ${DEAL_AT}`;
const CHECKOUT = `GET ${DEAL_AT}/checkout`;
const step = (code: string, state = 'PENDING', required = true): AssetDealStep => ({ code, state, required });

const open = async (changes: Record<string, unknown> = {}) => {
  const answers: Record<string, unknown> = { [DEAL]: dealDetail(), [CHECKOUT]: dealCheckout(), ...changes };
  const server = await openScreen('AssetDeal', { dealId: 'd1' }, answers);
  await screen.findByText('Toyota Allion');
  await settle();
  return { answers, ...server };
};
const has = (name: string) => screen.queryByRole('button', { name }) !== null;

afterEach(() => act(() => setOnline(true)));

it('keeps a photo until it has arrived, and sends it under the version that is on the page', async () => {
  const SEND = `POST ${DEAL_AT}/milestones/HANDOVER`;
  const steps = [step('HANDOVER'), step('BUYER_ACKNOWLEDGEMENT')];
  const { answers, calls } = await open({
    [DEAL]: dealDetail({}, { steps }),
    [SEND]: () => refusal(503, 'Marevo is busy.'),
  });
  await press('Submit evidence: Vehicle handover');
  fireEvent.changeText(screen.getByLabelText('Note (optional)'), 'Keys given');
  await press('Choose photo');
  expect(screen.getByText('Marevo is busy.')).toBeOnTheScreen();
  await pressBack();
  await press('Cancel');
  answers[SEND] = () => {
    const sent = { ...step('HANDOVER', 'EVIDENCE_SUBMITTED'), note: 'Keys given' };
    answers[DEAL] = dealDetail({ version: 4 }, { steps: [sent] });
    answers[CHECKOUT] = dealCheckout(dealRecord({ version: 4 }));
    return noAnswer();
  };
  await press('Send this photo again');
  expect(screen.getByText('Evidence submitted. Marevo must review it.')).toBeOnTheScreen();
  expect(screen.getByText('Marevo is checking the required papers.')).toBeOnTheScreen();
  expect(has('Send this photo again')).toBe(false);
  const body = {
    expected_version: 3,
    note: 'Keys given',
    confirm: true,
    document: { category: 'HANDOVER_EVIDENCE', data: '/9j/AAAA' },
  };
  expect(calls(SEND).map((sent) => sent.body)).toEqual([body, body]);
});

it.each([
  ['Submit evidence: Vehicle handover', 'Note (optional)', 'Choose photo', 'milestones/HANDOVER'],
  ['Something is wrong', 'More details (optional)', 'Report to Marevo', 'dispute'],
])('of "%s", calls nothing sent because something else has changed on the deal', async (panel, label, send, path) => {
  const at = (version: number, state: string) => ({
    [DEAL]: dealDetail({ version, dispute_open: version > 3 }, { steps: [step('HANDOVER', state)] }),
    [CHECKOUT]: dealCheckout(dealRecord({ version })),
  });
  const { answers } = await open(at(3, 'PENDING'));
  answers[`POST ${DEAL_AT}/${path}`] = () => {
    Object.assign(answers, at(4, 'EVIDENCE_SUBMITTED'));
    return noAnswer();
  };
  await press(panel);
  fireEvent.changeText(screen.getByLabelText(label), 'He took the keys back');
  if (has('Possible fraud')) await press('Possible fraud');
  await press(send);
  screen.getByText(/It may have gone through/);
  expect(screen.getByLabelText(label)).toHaveDisplayValue('He took the keys back');
});

it('sends a photo again at once, though nobody knows whether it has arrived', async () => {
  const SEND = `POST ${DEAL_AT}/milestones/HANDOVER`;
  const { answers, calls } = await open({ [DEAL]: dealDetail({}, { steps: [step('HANDOVER')] }) });
  answers[SEND] = () => {
    answers[DEAL] = dealDetail({ version: 4 }, { steps: [step('HANDOVER')] });
    answers[CHECKOUT] = dealCheckout(dealRecord({ version: 4 }));
    return noAnswer();
  };
  await press('Submit evidence: Vehicle handover');
  await press('Choose photo');
  screen.getByText(/It may have gone through/);
  answers[SEND] = null;
  await press('Send this photo again');
  screen.getByText('Evidence submitted. Marevo must review it.');
  expect(calls(SEND)).toHaveLength(2);
});

it('tells whoever left what became of a report, and has kept its words', async () => {
  let arrive: (answer: unknown) => void = () => undefined;
  const { container } = await open({
    [`POST ${DEAL_AT}/dispute`]: () => new Promise((resolve) => (arrive = resolve)),
  });
  const write = async () => {
    await press('Something is wrong');
    return screen.getByLabelText('More details (optional)');
  };
  fireEvent.changeText(await write(), 'Nobody was there');
  await pressBack();
  await press('Cancel');
  await press('Possible fraud');
  await press('Report to Marevo');
  act(() => container.goBack());
  await settle();
  arrive(refusal(422, 'Write more.'));
  await settle();
  act(() => container.navigate('AssetDeal', { dealId: 'd1' }));
  await settle();
  screen.getByText('Write more.');
  expect(await write()).toHaveDisplayValue('Nobody was there');
});

it('says so when the server tells nothing of what can be done', async () => {
  const answers = { [DEAL]: dealDetail(), [CHECKOUT]: { ...dealCheckout(), motor: null } };
  await openScreen('AssetDeal', { dealId: 'd1' }, answers);
  screen.getByText('Marevo has not said what can be done here yet. Try again, or ask Marevo Support.');
});

it.each([
  ['Choose how to pay', 'Back: payment'],
  ['Submit evidence: Vehicle handover', 'Back: Vehicle handover'],
  ['Something is wrong', 'Back: problem'],
  ['Cancel this deal', 'Back: cancellation'],
])("closes '%s' by the phone's way back, and stays on the deal", async (name, back) => {
  const { container } = await open({ [DEAL]: dealDetail({}, { steps: [step('HANDOVER')] }) });
  await press(name);
  expect(has(back)).toBe(true);
  await pressBack();
  expect(has(back)).toBe(false);
  expect(container.getCurrentRoute()?.name).toBe('AssetDeal');
});

it('keeps what was typed while there is no connection', async () => {
  const { answers } = await open();
  await press('Cancel this deal');
  fireEvent.changeText(screen.getByLabelText('Other reason (optional)'), 'The car is gone');
  Object.assign(answers, { [DEAL]: noAnswer, [CHECKOUT]: noAnswer });
  await press('Refresh status');
  expect(screen.getByLabelText('Other reason (optional)')).toHaveDisplayValue('The car is gone');
  expect(screen.getByRole('button', { name: 'Confirm cancellation' })).toBeDisabled();
});

it('does not cancel a deal whose payment has begun meanwhile', async () => {
  const { answers, sent } = await open();
  await press('Cancel this deal');
  await press('I changed my mind');
  const latestPayment = { id: 'p1', rail: 'MTN', state: 'FAILED' };
  answers[CHECKOUT] = dealCheckout(dealRecord({ latestPayment }));
  await press('Confirm cancellation');
  expect(screen.getByText('Payment work has started. Use "Something is wrong" instead.')).toBeOnTheScreen();
  expect(has('Cancel this deal')).toBe(false);
  expect(sent.filter(({ call }) => call.startsWith('POST'))).toEqual([]);
});

it('takes a report on a closed deal, also when its answers don’t fit together', async () => {
  const REPORT = `POST ${DEAL_AT}/dispute`;
  const { calls } = await open({
    [DEAL]: dealDetail({ closed_at: '2026-03-01T08:00:00Z', version: 2 }, { role: 'SELLER' }),
    [CHECKOUT]: dealCheckout(dealRecord({ closed: true, canPay: false })),
    [REPORT]: { caseId: 'CASE-7' },
  });
  expect(screen.getByText('Your vehicle sale')).toBeOnTheScreen();
  await press('Something is wrong');
  await press('Problem with payment or completion');
  fireEvent.changeText(screen.getByLabelText('More details (optional)'), ' No money yet ');
  await press('Report to Marevo');
  expect(screen.getByText('Reference: CASE-7')).toBeOnTheScreen();
  expect(calls(REPORT).map(({ body }) => body)).toEqual([
    { kind: 'FAILED_COMPLETION', description: 'Problem with payment or completion: No money yet' },
  ]);
});

it('confirms the receipt only of the deal that the buyer has seen', async () => {
  const CONFIRM = `POST ${DEAL_AT}/confirm-receipt`;
  const ready = (version: number) => dealCheckout(dealRecord({ version, canPay: false, canConfirmReceipt: true }));
  const { answers, calls } = await open({ [CHECKOUT]: ready(3), [CONFIRM]: null });
  await press('Review receipt confirmation');
  screen.getByText('Marevo can then pay the seller your UGX 25,000,000.');
  Object.assign(answers, { [DEAL]: dealDetail({ version: 4 }), [CHECKOUT]: ready(4) });
  await press('I received the vehicle and documents');
  expect(screen.getByText('Deal changed. Review again.')).toBeOnTheScreen();
  await press('I received the vehicle and documents');
  expect(screen.getByText('Receipt recorded. Check the settlement status below.')).toBeOnTheScreen();
  expect(calls(CONFIRM).map(({ body }) => body)).toEqual([{ confirm: true, expected_version: 4 }]);
});

const RECEIPT = 'Confirm you received the vehicle';
const OVER = '2026-03-01T08:00:00Z';

it.each([
  ['one that runs', {}, {}, 'PENDING', [RECEIPT, 'Cancel this deal', 'Submit evidence']],
  ['one that was called off', { withdrawn_at: OVER }, {}, 'PENDING', []],
  ['a finished one', { closed_at: OVER }, {}, 'PENDING', []],
  ['a receipt in review', {}, {}, 'EVIDENCE_SUBMITTED', ['Cancel this deal', 'Submit evidence']],
  [
    'a receipt in review that may be confirmed again',
    {},
    { canConfirmReceipt: true },
    'EVIDENCE_SUBMITTED',
    [RECEIPT, 'Review receipt confirmation', 'Cancel this deal', 'Submit evidence'],
  ],
])('asks of a deal only what it still waits for: %s', async (_, deal, record, receipt, asked) => {
  await open({
    [DEAL]: dealDetail(deal, { steps: [step('HANDOVER'), step('BUYER_ACKNOWLEDGEMENT', receipt)] }),
    [CHECKOUT]: dealCheckout(dealRecord({ canPay: false, ...record })),
  });
  const all = [RECEIPT, 'Review receipt confirmation', 'Cancel this deal', 'Submit evidence'];
  expect(all.filter((text) => screen.queryByText(text))).toEqual(asked);
});

it('knows a receipt that Marevo reviews first, also when its answer was lost', async () => {
  const at = (version: number, receipt: string) => ({
    [DEAL]: dealDetail({ version }, { steps: [step('BUYER_ACKNOWLEDGEMENT', receipt)] }),
    [CHECKOUT]: dealCheckout(dealRecord({ version, canPay: false, canConfirmReceipt: receipt === 'PENDING' })),
  });
  const { answers } = await open(at(3, 'PENDING'));
  answers[`POST ${DEAL_AT}/confirm-receipt`] = () => {
    Object.assign(answers, at(4, 'EVIDENCE_SUBMITTED'));
    return noAnswer();
  };
  await press('Review receipt confirmation');
  await press('I received the vehicle and documents');
  screen.getByText('Receipt recorded. Check the settlement status below.');
});

it.each([
  ['SELLER', 'CREATED', {}, true],
  ['SELLER', 'PENDING', {}, true],
  ['SELLER', 'CAPTURED', {}, false],
  ['SELLER', 'CREATED', { withdrawn_at: OVER }, false],
  ['BUYER', 'CREATED', {}, false],
])('has the %s keep the vehicle while its payment is %s, %j: %s', async (role, paymentState, deal, isTold) => {
  await open({
    [DEAL]: dealDetail({ payment_state: paymentState, ...deal }, { role }),
    [CHECKOUT]: dealCheckout(dealRecord({ canPay: false }), { paymentState }),
  });
  const text = 'Keep the vehicle and its papers until "Payment confirmed" stands here.';
  expect(screen.queryByText(text) !== null).toBe(isTold);
});

it.each([
  ['BUYER', ['ACCEPTED', 'PENDING'], {}, 'Waiting for you to confirm the receipt'],
  ['SELLER', ['ACCEPTED', 'PENDING'], {}, 'Waiting for the buyer to confirm the receipt'],
  ['SELLER', ['ACCEPTED', 'EVIDENCE_SUBMITTED'], {}, 'Waiting for Marevo review'],
  ['BUYER', ['ACCEPTED', 'EVIDENCE_SUBMITTED'], { canConfirmReceipt: true }, 'Waiting for you to confirm the receipt'],
  ['BUYER', ['PENDING', 'PENDING'], {}, 'Complete the vehicle checks'],
  ['BUYER', ['ACCEPTED', 'PENDING'], { dispute: true }, 'Complete the vehicle checks'],
])(
  'tells the %s what the money waits for while handover and receipt are %j: %j',
  async (role, states, record, text) => {
    const [handover, receipt] = states;
    await open({
      [DEAL]: dealDetail({}, { role, steps: [step('HANDOVER', handover), step('BUYER_ACKNOWLEDGEMENT', receipt)] }),
      [CHECKOUT]: dealCheckout(dealRecord(record), { settlementState: 'PENDING_COMPLETION' }),
    });
    screen.getByText(text);
  },
);
