/*
 * Plays the work of buyer, shop and agent with reported problems, from taps on the rendered cards
 * to the bodies of the requests. openCard renders a part with answers listed by route. A test may
 * change these answers later, to let the server move on between two taps, and calls tells what was
 * sent. Many cases are about lost answers and problems that changed in the meantime.
 */
import { setOnline } from '@marevo/ui';
import { noAnswer } from '@marevo/ui/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { wholesaleClaim } from '../testing/claim';
import { type Answers, openPart, press, refusal, settle } from '../testing/openScreen';
import { PAID, purchaseOrder } from '../testing/purchaseOrder';
import { ClaimsCard } from './ClaimsCard';
import { claimActions } from './claimActions';
import { PoProblemsCard } from './PoProblemsCard';

const CLAIMS = 'GET /claims';
const permissions = ['purchasing.view', 'purchasing.receive', 'wholesale.orders'];
/**
 * Holds the permissions that the claims code asks for on both sides, so a missing button has
 * another cause.
 */
const ME = { merchantId: 'm1', permissions, capabilities: { merchantId: 'm1', features: [] } };

const openCard = async (part: React.ReactNode, answers: Answers, options = { assisted: false }) => {
  // The test's own answers come last and could replace the one for GET /me. This is a copy, so
  // later changes must go to the object that openCard returns.
  const all: Answers = { 'GET /me': ME, ...answers };
  const server = await openPart(part, all, options);
  await settle();
  return { answers: all, ...server };
};

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * A button that carries no disabled state counts as on. A missing button makes the lookup throw,
 * so it can't pass as off.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;
const ROW = /Super Rice/;

// Runs after a failed test as well, so a test that stops while offline can't spoil the next one.
afterEach(() => act(() => setOnline(true)));

it('asks Marevo for help with the problem as it was seen, and keeps the reason when somebody was faster', async () => {
  const { answers, calls } = await openCard(<ClaimsCard side="BUYER" />, { [CLAIMS]: { claims: [wholesaleClaim()] } });
  await press(ROW);
  await press('Ask Marevo for help');
  expect(isOff('Yes, continue')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Reason'), 'The shop does not answer.');
  // A connection lost and regained changes nothing about the problem, so it must not block the
  // confirmation: the first "Yes, continue" still reaches the server.
  act(() => setOnline(false));
  act(() => setOnline(true));
  await settle();

  const newer = '2026-09-06T09:00:00Z';
  // The server has moved on, but the screen still shows the old state. The tap is therefore sent
  // with the old time and refused, and the read after it brings the change.
  answers[CLAIMS] = { claims: [wholesaleClaim({ status: 'SUPPLIER_DISPUTED', updated_at: newer })] };
  const escalate = 'POST /claims/c1/escalate';
  answers[escalate] = refusal(409, 'This problem has changed.');
  await press('Yes, continue');
  expect(['This problem has changed.', 'This problem changed. Go back and check it again.'].map(shows)).toEqual([
    true,
    true,
  ]);
  expect(isOff('Yes, continue')).toBe(true);

  // Choosing the action again takes up the problem as it stands now. The reason is not typed a
  // second time, yet the second request, at index 1, carries it together with the newer time.
  await press('Go back');
  await press('Ask Marevo for help');
  answers[escalate] = {};
  await press('Yes, continue');
  expect(calls(escalate)[1]?.body).toEqual({ note: 'The shop does not answer.', expected_updated_at: newer });
});

it('withdraws a report whatever became of the call for help before', async () => {
  const withdraw = 'POST /claims/c1/withdraw';
  const { answers, calls } = await openCard(<ClaimsCard side="BUYER" />, {
    [CLAIMS]: { claims: [wholesaleClaim()] },
    [withdraw]: {},
  });
  // The call for help arrives but its answer is lost. The list then says ESCALATED, for which
  // isDone gives 'unknown', so the card can say neither that it worked nor that it failed.
  answers['POST /claims/c1/escalate'] = () => {
    answers[CLAIMS] = { claims: [wholesaleClaim({ status: 'ESCALATED' })] };
    return noAnswer();
  };
  await press(ROW);
  await press('Ask Marevo for help');
  fireEvent.changeText(screen.getByLabelText('Reason'), 'The shop does not answer.');
  await press('Yes, continue');
  expect(shows(/may have gone through/)).toBe(true);
  // Going back drops the message about the uncertain outcome. An escalated problem can still be
  // withdrawn, so the buyer isn't stuck.
  await press('Go back');
  expect(shows(/may have gone through/)).toBe(false);
  await press('Withdraw report');
  await press('Yes, continue');
  expect(calls(withdraw)).toHaveLength(1);
});

// APPROVED is neither open nor withdrawn, so the acceptance counts as done, while ESCALATED is
// still open. A disagreement must also show the words that were sent: "No." is somebody else's
// answer.
it.each([
  ['Accept problem', { status: 'APPROVED' }, true],
  ['Accept problem', { status: 'ESCALATED' }, false],
  ['I disagree', { status: 'SUPPLIER_DISPUTED', supplier_response: 'The sacks were dry.' }, true],
  ['I disagree', { status: 'SUPPLIER_DISPUTED', supplier_response: 'No.' }, false],
])('knows a lost "%s" only by this very answer: %j', (label, news, isDone) => {
  // A label that is not offered gives undefined, which is neither true nor false, so the case
  // fails instead of passing unnoticed.
  const action = claimActions(wholesaleClaim(), 'SELLER').find((one) => one.label === label);
  expect(action?.isDone(wholesaleClaim(news), 'The sacks were dry.')).toBe(isDone);
});

it('shows twelve problems at a time, and past ones on request', async () => {
  // 30 open problems and a withdrawn one: the limit goes from 12 to 24 to 36, which is enough for
  // all 30 waiting rows.
  const claims = Array.from({ length: 31 }, (_, index) =>
    wholesaleClaim({ claim_id: `c${index}`, status: index === 30 ? 'WITHDRAWN' : 'OPEN' }),
  );
  await openCard(<ClaimsCard side="BUYER" />, { [CLAIMS]: { claims } });
  const rows = () => screen.getAllByRole('button', { name: ROW }).length;
  expect(rows()).toBe(12);
  await press('More problems');
  await press('More problems');
  expect(rows()).toBe(30);
  await press('Past problems (1)');
  // Showing past problems sets the limit back to 12. The withdrawn one is row 31, so it isn't
  // drawn yet.
  expect(rows()).toBe(12);
});

it('lets a shop close a report that asks for no money', async () => {
  const { calls } = await openCard(<ClaimsCard side="SELLER" orderId="po1" />, {
    'GET /seller/claims': { claims: [wholesaleClaim({ amount_claimed: null })] },
    'POST /seller/claims/c1/respond': {},
  });
  await press(ROW);
  // Without an amount the accepting action has this label and question, but the decision it sends
  // is still ACCEPT. Its response is empty because no reason is asked for.
  await press('Close without refund');
  expect(shows('Close this problem without a refund?')).toBe(true);
  await press('Yes, continue');
  expect(calls('POST /seller/claims/c1/respond')[0]?.body).toMatchObject({ decision: 'ACCEPT', response: '' });
});

describe('a problem with an order', () => {
  // Paid, since ReportProblem draws nothing for an unpaid order.
  const order = purchaseOrder({ lifecycle: 'DISPATCHED', ...PAID });
  const REPORT = 'POST /purchase-orders/po1/claims';

  it('is reported once, also when the answer is lost', async () => {
    const answers: Answers = { [CLAIMS]: { claims: [] } };
    // The report arrives and is in the list from then on, but the sender gets no answer.
    answers[REPORT] = () => {
      answers[CLAIMS] = { claims: [wholesaleClaim({ reason: 'Goods have not arrived: Since Monday' })] };
      return noAnswer();
    };
    const opened = await openCard(<PoProblemsCard order={order} disabled={false} />, answers);
    opened.answers[REPORT] = answers[REPORT];
    // A function, so that each read looks up the current list. A plain value would stay the empty
    // list from the start, and the report would never be found.
    opened.answers[CLAIMS] = () => answers[CLAIMS];
    await press('Goods have not arrived');
    fireEvent.changeText(screen.getByLabelText('More information (optional)'), ' Since Monday ');
    await press('Send report');
    expect(shows('Report sent. Check your problems below.')).toBe(true);
    // Just one request: finding the report in the list settles the lost answer. The spaces around
    // the typed words are gone.
    expect(opened.calls(REPORT).map(({ body }) => body)).toEqual([
      { kind: 'DELIVERY_DISPUTE', reason: 'Goods have not arrived: Since Monday' },
    ]);
  });

  it('is not called reported because of an older report in the same words', async () => {
    // Has exactly the words that are about to be sent. Comparing reasons alone would take it for
    // the new report, though nothing has arrived.
    const older = wholesaleClaim({ reason: 'Goods have not arrived' });
    const answers = { [CLAIMS]: { claims: [older] }, [REPORT]: noAnswer };
    await openCard(<PoProblemsCard order={order} disabled={false} />, answers);
    await press('Goods have not arrived');
    await press('Send report');
    expect([shows(/may have gone through/), shows(/^Report sent/)]).toEqual([true, false]);
  });

  it('hides no refund that its page tells of', async () => {
    const refunds = [{ amount: '60000.00', status: 'PROCESSING' }];
    const refunded = { ...order, order: { ...PAID.order, refunds } };
    await openCard(<PoProblemsCard order={refunded} disabled={false} />, { [CLAIMS]: { claims: [] } });
    // The longer text needs hasRefunds to be false. Here it is true, and for the card below it is
    // undefined.
    expect(['No problems waiting.', 'No problems or refunds waiting.'].map(shows)).toEqual([true, false]);
    // The card for all orders doesn't know whether there are refunds.
    await openCard(<ClaimsCard side="BUYER" />, { [CLAIMS]: { claims: [] } });
    expect(['No problems waiting.', 'No problems or refunds waiting.'].map(shows)).toEqual([true, false]);
  });

  it('can only be followed by an agent', async () => {
    const answers = { [CLAIMS]: { claims: [wholesaleClaim()] } };
    // onReceive is given and the answer to GET /me is the usual one, so it is the assisted session
    // that takes the steps away.
    await openCard(<PoProblemsCard order={order} disabled={false} onReceive={jest.fn()} />, answers, {
      assisted: true,
    });
    await press(ROW);
    expect([/^A member of the business must report/, 'Two sacks are wet.'].map(shows)).toEqual([true, true]);
    const steps = ['Missing, damaged or wrong goods — count goods', 'Goods have not arrived', 'Ask Marevo for help'];
    expect(steps.map(shows)).toEqual([false, false, false]);
  });
});
