/*
 * Tests the sales section, the card of other sales and the money section against a table of server
 * answers. Each test calls open, which renders a part and waits for it to settle, and then changes
 * entries of the returned answers to decide what the next request gets. An answer may be a
 * function, so that a write can change what the following read returns.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { SellerEarnings, SellerSale } from '../../api/calls/sellerSales';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { MoneySection } from '../money/MoneySection';
import { OtherSale } from './OtherSale';
import { SalesSection } from './SalesSection';

const EARNINGS = 'GET /consumer/selling/earnings';
/**
 * Puts the line id into the path as it is, so a test with special characters has to pass the
 * encoded form.
 */
const handOver = (line: string) => `POST /consumer/selling/sales/${line}/dropoff`;

/**
 * By default a sale that can be handed over at a pickup point right away; a test overrides just
 * the fields it is about.
 */
const sale = (order_line_id: string, more: Partial<SellerSale> = {}): SellerSale => ({
  order_line_id,
  item: `Thing ${order_line_id}`,
  order_number: 'MRV-1',
  dropoff_status: 'OPEN',
  dropoff_station: { name: 'Ntinda' },
  can_confirm_dropoff: true,
  ...more,
});

/**
 * Set by open and run after each test. A test that does not call open would run the clean-up of
 * the test before it, or throw if it came first.
 */
let forget: () => void;
afterEach(() => forget());

async function open(
  earnings: SellerEarnings,
  part = <SalesSection showsOthers={false} onToggleOthers={jest.fn()} />,
  how?: { assisted: boolean },
) {
  // The same object is handed back to the test, so a later change to it reaches requests made
  // after rendering.
  const answers: Answers = { [EARNINGS]: earnings };
  const opened = await openPart(part, answers, how);
  forget = () => opened.queries.clear();
  await settle();
  return { answers, ...opened };
}

const field = () => screen.getByLabelText('4-digit pickup point PIN');

it('takes four digits for one thing at a time, and keeps them only after a lost answer', async () => {
  // The question mark in the id shows that it is encoded in the path: the request has to go to
  // a%3Fb.
  const { answers, calls } = await open({ sales: [sale('a?b'), sale('c')] });
  await press('Enter handover PIN: Thing c');
  fireEvent.changeText(field(), '99');
  await press('Enter handover PIN: Thing a?b');
  // The 99 typed for the other thing is gone, because opening an entry starts it with an empty
  // PIN.
  expect(field().props.value).toBe('');
  // Three digits among other signs are too few, so the button stays disabled. The five digits
  // typed next are cut to 1234.
  fireEvent.changeText(field(), '1x2-3');
  expect(screen.getByRole('button', { name: 'Confirm handover: Thing a?b' })).toBeDisabled();
  fireEvent.changeText(field(), '12345');
  // With no answer it is unknown whether the PIN was taken, so it stays in the field for another
  // try. The refusal below settles that it was wrong, and the field is emptied.
  answers[handOver('a%3Fb')] = noAnswer;
  await press('Confirm handover: Thing a?b');
  expect(field().props.value).toBe('1234');
  answers[handOver('a%3Fb')] = refusal(400, 'This PIN is not right.');
  await press('Confirm handover: Thing a?b');
  expect(calls(handOver('a%3Fb'))[0]?.body).toEqual({ pin: '1234' });
  expect(field().props.value).toBe('');
  screen.getByText('This PIN is not right. Refresh sales if you are unsure whether handover succeeded.');
  // Opening another entry forgets the last outcome, and its message goes with it.
  await press('Enter handover PIN: Thing c');
  expect(screen.queryByText(/^This PIN/)).toBeNull();
});

it('knows a handover whose answer was lost', async () => {
  const { answers, calls } = await open({ sales: [sale('a')] });
  await press('Enter handover PIN: Thing a');
  fireEvent.changeText(field(), '1234');
  // The server records the handover, but its answer is lost. The read that follows shows RECEIVED,
  // which is what the write takes as proof that it succeeded.
  answers[handOver('a')] = () => {
    answers[EARNINGS] = { sales: [sale('a', { dropoff_status: 'RECEIVED' })] };
    return noAnswer();
  };
  const confirm = screen.getByRole('button', { name: 'Confirm handover: Thing a' });
  fireEvent.press(confirm);
  // The second press comes before anything has settled and must not send the PIN twice, hence the
  // one call expected at the end.
  fireEvent.press(confirm);
  await settle();
  screen.getByText('Handover recorded. Marevo will arrange the next step.');
  screen.getByText('No items waiting for handover');
  expect(calls(handOver('a'))).toHaveLength(1);
});

// Three reads that can follow a successful handover: the new status, a failure and the old status.
// The failed read leans on the status noted in the kept answer, and the old status on the list of
// ids kept by useSales.
it.each([
  ['', { sales: [sale('a', { dropoff_status: 'RECEIVED' }), sale('b')] }],
  [', also where only the look after it has failed', refusal(503, 'Busy')],
  [', also where the server shows it a moment later', { sales: [sale('a'), sale('b')] }],
])('names what was handed over, beside what is still to hand over%s', async (_, after) => {
  const { answers } = await open({ sales: [sale('a'), sale('b')] });
  await press('Enter handover PIN: Thing a');
  fireEvent.changeText(field(), '1234');
  answers[handOver('a')] = () => {
    answers[EARNINGS] = after;
    return {};
  };
  await press('Confirm handover: Thing a');
  // Compares the order as well as the texts: the message has to stand where the first sale was,
  // above the one still to hand over.
  const texts = screen.getAllByText(/^(Thing|Handover recorded)/).map(({ props }) => props.children);
  expect(texts).toEqual(['Thing a', 'Handover recorded. Marevo will arrange the next step.', 'Thing b']);
});

// Passing undefined for the part keeps the default section, so only the assisted setting differs
// between the two runs.
it.each([true, false])('tells only an agent how the PIN of a handover reaches the app: %s', async (assisted) => {
  await open({ sales: [sale('a')] }, undefined, { assisted });
  screen.getByText(/^Pack the item safely/);
  expect(screen.queryAllByText(/have the customer call you with the numbers/)).toHaveLength(assisted ? 1 : 0);
});

it('has a thing packed before an agent fetches it', async () => {
  const direct = { direct_delivery: true, can_confirm_dropoff: false };
  const { answers } = await open({ sales: [sale('a', { ...direct, can_mark_direct_ready: true })] });
  screen.getByText('Mark the item ready when it is packed.');
  // Once it is marked, the next read comes without can_mark_direct_ready. The write counts that as
  // done, and the text changes from packing to waiting.
  answers['POST /consumer/selling/sales/a/direct-ready'] = () => {
    answers[EARNINGS] = { sales: [sale('a', direct)] };
    return null;
  };
  await press('Packed and ready for collection: Thing a');
  screen.getByText('Waiting for a delivery agent. Refresh to see your handover option.');
});

// The cancelled case also has a collection time, to show that cancellation wins. 10:00 UTC is
// expected as 13:00, three hours ahead, and NEW_WORD stands for a status the app does not know.
it.each<[Partial<SellerSale>, string[]]>([
  [{ dropoff_status: 'CANCELLED', collected_at: '2026-09-05T10:00:00Z' }, ['Sale cancelled']],
  [
    { dropoff_status: 'RECEIVED', collected_at: '2026-09-05T10:00:00Z', settlement: 'PENDING' },
    ['Buyer collected', 'Waiting for release'],
  ],
  [
    { dropoff_status: 'RECEIVED', settlement: 'PENDING', payable_from: '2026-09-05T10:00:00Z' },
    ['Handed over to Marevo', 'Scheduled release review: 5 Sept 2026, 13:00. Returns or disputes may delay release.'],
  ],
  [
    { dropoff_status: 'NEW_WORD', expected_platform_fee: '50', locked_platform_fee_percent: 5 },
    ['Check sale status', 'Locked Marevo fee: UGX 50 (5%)', 'Check earnings status'],
  ],
])('tells how far a sale is: %j', async (more, lines) => {
  // The sale goes in as a prop, so the earnings answer can be empty.
  await open({}, <OtherSale sale={sale('a', more)} />);
  for (const line of lines) screen.getByText(line);
  expect(screen.queryAllByText(/^Scheduled/)).toHaveLength(more.payable_from ? 1 : 0);
});

it('names neither proceeds nor a fee of a sale that was cancelled', async () => {
  const money = { expected_proceeds: '950', expected_platform_fee: '50' };
  await open({}, <OtherSale sale={sale('a', { dropoff_status: 'CANCELLED', ...money })} />);
  expect(screen.queryByText(/^(Expected at sale|Locked Marevo fee)/)).toBeNull();
});

it('tells an unknown amount from none', async () => {
  // A known 0 is shown as an amount, while null and a field left out are both told as not known.
  await open({ account_payout_in_progress: 0, account_paid_total: null }, <MoneySection />);
  screen.getByText('Withdrawal in progress: UGX 0');
  screen.getByText('Total received in your account: Not available');
  screen.getByText('Not yet confirmed');
});

/**
 * Amounts are strings here. The balance is the one part that differs between tests, set against a
 * minimum of 5000.
 */
const wallet = (availableBalance: string) => ({
  availableBalance,
  minimumPayout: '5000',
  mobileMoneyDailyLimit: '1000000',
  payoutAccount: { label: 'MTN', rail: 'MTN' },
  today: { payout: null },
  canRequest: true,
  history: [],
});

// Neither case has a payout account. 90000 is above the minimum of 5000, so the missing number is
// the reason given; 4000 is below it, and the minimum is named instead.
it.each([
  ['90000', /^Marevo has no number to send this money to\. The customer adds one in their own Marevo app/],
  ['4000', 'You can withdraw once you have UGX 5,000.'],
])('asks no agent for a number that only the customer can add: %s', async (balance, reason) => {
  const { answers } = await open({}, <MoneySection />);
  answers['GET /consumer/selling/assisted-payouts'] = { ...wallet(balance), payoutAccount: null, canRequest: false };
  await press('Withdraw money');
  screen.getByText(reason);
});

it('shows everywhere what a withdrawal leaves', async () => {
  const { answers } = await open({ available_to_withdraw: '90000' }, <MoneySection />);
  answers['GET /consumer/selling/assisted-payouts'] = wallet('90000');
  answers['POST /consumer/selling/assisted-payouts/request'] = () => {
    // The request returns the new wallet, and the earnings read after it has to agree: 90000 less
    // 10000 leaves 80000, expected in two places.
    answers[EARNINGS] = { available_to_withdraw: '80000' };
    return wallet('80000');
  };
  await press('Withdraw money');
  fireEvent.changeText(screen.getByLabelText('How much? (UGX)'), '10000');
  await press('Withdraw UGX 10,000');
  expect(screen.getAllByText('UGX 80,000')).toHaveLength(2);
});
