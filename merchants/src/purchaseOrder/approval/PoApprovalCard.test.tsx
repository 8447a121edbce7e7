/*
 * Opens the approval card alone, with a pretend server, and checks who may ask or decide, what
 * exactly is sent, and what stays on screen after a refusal or a lost answer. openCard builds the
 * order, its quote and the signed-in user, then waits until the card has settled. Calls are read
 * back by their method and path.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { setAuthToken } from '../../api/clientSession';
import type { PurchaseOrderApprovalCheck, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { purchaseOrder } from '../../testing/purchaseOrder';
import { PoApprovalCard } from './PoApprovalCard';

/**
 * These defaults describe an order that needs an approval nobody has asked for yet, so the card
 * offers "Ask for approval". Tests override just the fields that matter to them.
 */
const check = (fields: Partial<PurchaseOrderApprovalCheck> = {}): PurchaseOrderApprovalCheck => ({
  required: true,
  can_submit: false,
  centre_missing: false,
  cost_centres: [],
  current: false,
  can_decide: false,
  ...fields,
});

const PENDING = { approval: { status: 'PENDING' } } as const;
/**
 * Without purchasing.place the card hides the button that asks for approval.
 */
const ME = { merchantId: 'm1', permissions: ['purchasing.place'], capabilities: { merchantId: 'm1', features: [] } };

interface CardOptions {
  order?: Partial<WholesalePurchaseOrder>;
  approval?: Partial<PurchaseOrderApprovalCheck>;
  version?: number;
  answers?: Answers;
  assisted?: boolean;
}

/**
 * The quote's version has to equal the order's, or the card closes its buttons; 3 is the one that
 * matches here.
 */
const openCard = async ({ order, approval, version = 3, answers = {}, assisted = false }: CardOptions) => {
  const quote = { version, total: '455000.00', approval: check(approval) };
  const onDone = jest.fn();
  const card = <PoApprovalCard order={purchaseOrder(order)} quote={quote} disabled={false} onDone={onDone} />;
  // Written into the caller's own object, which openPart gets too. That is how a test can replace
  // an answer after the card is open.
  answers['GET /me'] = ME;
  const server = await openPart(card, answers, { assisted });
  await settle();
  return { ...server, onDone };
};

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * Throws if there is no such button, so a missing button doesn't pass for a disabled one.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;

it('asks for the approval of exactly what is shown', async () => {
  const call = 'POST /purchase-orders/po1/approval';
  const { calls } = await openCard({ answers: { [call]: {} } });
  await press('Ask for approval');
  expect(calls(call).map(({ body }) => body)).toEqual([{ note: '', expected_version: 3, expected_total: '455000.00' }]);
});

it('asks for nothing once somebody else has signed in', async () => {
  const call = 'POST /purchase-orders/po1/approval';
  const { calls } = await openCard({ answers: { [call]: {} } });
  // The account changes between opening the card and the tap, so the request must be stopped
  // before it reaches the server.
  setAuthToken('of-somebody-else');
  await press('Ask for approval');
  expect(calls(call)).toEqual([]);
  expect(shows('Sign in again.')).toBe(true);
});

it('lets nothing be done with the price of another version', async () => {
  await openCard({ version: 2 });
  expect(isOff('Ask for approval')).toBe(true);
});

it.each([
  ['ask for it', {}, 'A member of the business must ask for this approval.'],
  ['decide', { order: PENDING, approval: { current: true } }, 'Someone allowed to approve this order must review it.'],
])('tells an agent who has to %s, and looks again whether that is done', async (_, card, text) => {
  const { onDone } = await openCard({ ...card, assisted: true });
  expect(shows(text)).toBe(true);
  // The button has to be absent for an agent, not merely disabled.
  expect(screen.queryByRole('button', { name: 'Ask for approval' })).toBeNull();
  await press('Check again');
  expect(onDone).toHaveBeenCalledTimes(1);
});

it('sends an order back with a reason, which a refusal does not take away', async () => {
  const call = 'POST /purchase-orders/po1/approval/decide';
  const { calls } = await openCard({
    order: PENDING,
    approval: { current: true, can_decide: true },
    answers: { [call]: refusal(409, 'This order has changed.') },
  });
  await press('Ask for changes');
  // Two spaces are no reason, so "Send back" stays off until there are real words.
  fireEvent.changeText(screen.getByLabelText('Reason'), '  ');
  expect(isOff('Send back')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Reason'), 'Too much rice');
  await press('Send back');
  expect(calls(call)[0]?.body).toEqual({ decision: 'RETURN', note: 'Too much rice', expected_version: 3 });
  expect(shows('This order has changed.')).toBe(true);
  expect(screen.getByLabelText('Reason').props.value).toBe('Too much rice');
});

it('tells of a decision that went through although its answer was lost, and keeps the reason typed since', async () => {
  const call = 'POST /purchase-orders/po1/approval/decide';
  const read = 'GET /purchase-orders/po1';
  // Neither the decision nor the reading after it gets an answer, so the card can't tell what
  // happened.
  const answers: Answers = { [call]: noAnswer, [read]: noAnswer };
  const { calls } = await openCard({ order: PENDING, approval: { current: true, can_decide: true }, answers });
  const reason = (text: string) => fireEvent.changeText(screen.getByLabelText('Reason'), text);
  await press('Ask for changes');
  reason('Too much rice');
  await press('Send back');
  expect(shows(/may have gone through/)).toBe(true);
  reason('Too much rice and salt');
  // The order now shows the first try: a version above 3, the status that RETURN leads to and the
  // note as first sent. The second tap finds this and sends no second decision, although the text
  // has changed since.
  answers[read] = purchaseOrder({ version: 4, approval: { status: 'CHANGES_REQUESTED', note: 'Too much rice' } });
  await press('Send back');
  expect(shows('Your first try went through. What you changed since was not sent.')).toBe(true);
  expect(calls(call)).toHaveLength(1);
  expect(screen.getByLabelText('Reason').props.value).toBe('Too much rice and salt');
});

// A pending request that isn't current falls back to the open stage and may be asked for again, as
// may a declined one. Only a current pending request hides the button.
it.each([
  ['a request that no longer covers the order', PENDING, {}, 'Business approval', true],
  ['one that waits', PENDING, { current: true }, 'Waiting for approval', false],
  ['a declined order', { approval: { status: 'REJECTED' } }, {}, 'Order declined', true],
] as const)('shows %s', async (_, order, approval, heading, asks) => {
  await openCard({ order, approval });
  expect([shows(heading), shows('Ask for approval')]).toEqual([true, asks]);
});

it('shows nothing where no rule applies', async () => {
  // All three reasons to show the card are missing: no rule, no missing group and no earlier
  // approval.
  await openCard({ approval: { required: false, can_submit: true } });
  expect(shows('Business approval')).toBe(false);
});
