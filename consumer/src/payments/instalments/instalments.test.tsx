/*
 * Runs the instalment screens against imitated server answers, from the preview of a purchase to
 * paging, cancelling, checking a payment and reading the history. openList and openPreview mount a
 * part with a table of answers keyed by method and path, and hand back what was sent. Tests change
 * that table between taps to alter what the server says next. Both helpers act for a customer who
 * shops alone unless a test passes assisted.
 */
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import { checkInstalmentPayment } from '../../api/calls/instalments';
import { type Answers, openPart, press, refusal, settle } from '../../testing/openScreen';
import { InstalmentPurchases } from './InstalmentPurchases';
import { PayBitByBitPreview } from './PayBitByBitPreview';

const AT = '/consumer/instalments';
const LIST = `GET ${AT}/purchases`;
const ONE = `${AT}/purchases/p1`;
/**
 * The sums give 180000 of 480000, which is 37.5 percent and shows as 37. One named item out of an
 * itemCount of 3 gives "And 2 more items".
 */
const purchase = (id: string, fields: object = {}) => ({
  id,
  items: [{ quantity: 1, name: `Item ${id}` }],
  itemCount: 3,
  state: 'ACTIVE',
  total: '480000.00',
  paid: '180000.00',
  remaining: '300000.00',
  ...fields,
});
const OWN = { assisted: false };
const nothing = () => undefined;

const openList = (answers: Answers, who = OWN) =>
  openPart(<InstalmentPurchases onOrder={nothing} onHelp={nothing} />, answers, who);
const openPreview = (answers: Answers, who = OWN) =>
  openPart(<PayBitByBitPreview path="goods-cart" source="cart-1" revision="1" ready />, answers, who);

// The network state is shared between tests, so a test that ends offline would otherwise keep the
// queries of the next one from running.
afterEach(() => setOnline(true));

it('previews a purchase for the signed-in customer only, and only while online', async () => {
  const groups = [
    { items: [{ quantity: 2, name: 'Rice' }], total: '45000.00', initialMinimum: '9000.00', completionDays: 60 },
  ];
  const { calls } = await openPreview({ [`GET ${AT}/preview`]: { groups } });
  // The revision given to the preview is not part of the request; only the path and the source
  // are.
  expect(calls(`GET ${AT}/preview`)[0]?.query).toBe('path=goods-cart&source=cart-1');
  for (const text of ['2 × Rice', 'First payment: UGX 9,000', 'Finish within 60 days'])
    expect(screen.getByText(text)).toBeVisible();
  act(() => setOnline(false));
  expect(screen.queryByText('Pay bit by bit')).toBeNull();

  // The connection must be back before the second screen opens. Otherwise the missing preview
  // would prove nothing about assisted shopping, as being offline hides it too.
  act(() => setOnline(true));
  const { sent } = await openPreview({ [`GET ${AT}/preview`]: { groups } }, { assisted: true });
  expect(screen.queryByText('Pay bit by bit')).toBeNull();
  expect(sent).toEqual([]);
});

it('asks the server nothing about purchases while an agent shops', async () => {
  const { sent } = await openList({ [LIST]: { purchases: [purchase('p1')] } }, { assisted: true });
  expect(sent).toEqual([]);
  expect(screen.queryByText('Pay bit by bit')).toBeNull();
});

it('goes through the pages, and back from one that can not be read', async () => {
  const answers: Answers = { [LIST]: { purchases: [purchase('p1')], next: 'p1' } };
  const { calls } = await openList(answers);
  expect(screen.getByText('And 2 more items')).toBeVisible();
  expect(screen.getByRole('progressbar', { name: '37% paid' })).toBeVisible();
  // The first page is already on screen, so this refusal meets the request for the second one.
  answers[LIST] = refusal(503, 'Later');
  await press('More purchases');
  // The cursor sent is the value of next from the first page, not a page number.
  expect(calls(LIST).at(-1)?.query).toBe('after=p1');
  expect(screen.getByText('Connect and refresh to see your current payments.')).toBeVisible();
  answers[LIST] = { purchases: [purchase('p1')] };
  await press('Previous purchases');
  expect(screen.getByText('1 × Item p1')).toBeVisible();
});

it('cancels by the quote that was shown, and still says what went wrong after the list was read again', async () => {
  const answers: Answers = {
    [LIST]: { purchases: [purchase('p1')] },
    [`GET ${ONE}/cancel-preview`]: { amount: '175000.00', fee: '5000.00', quoteHash: 'hash' },
    [`POST ${ONE}/cancel`]: refusal(503, 'Later'),
  };
  const { calls } = await openList(answers);
  await press('Cancel purchase');
  expect(screen.getByText('Payment fees kept: UGX 5,000')).toBeVisible();
  await press('Confirm cancellation');
  await settle();
  expect(calls(`POST ${ONE}/cancel`).map(({ body }) => body)).toEqual([{ quoteHash: 'hash' }]);
  // One read opened the list and the other followed the cancellation, although that had failed.
  // The message must survive the second read, which takes the cards down and draws them anew.
  expect(calls(LIST)).toHaveLength(2);
  const problem = 'Could not confirm cancellation. Check your purchase before trying again.';
  expect(screen.getByText(problem)).toBeVisible();
  answers[`POST ${ONE}/cancel`] = null;
  await press('Cancel purchase');
  await press('Confirm cancellation');
  // The list still returns the same purchase, which can be cancelled, so the message does not
  // vanish because the purchase has closed. It goes because the second attempt reported no
  // problem.
  expect(screen.queryByText(problem)).toBeNull();
});

it('checks a payment and shows the history with what went back', async () => {
  // UNKNOWN makes purchaseRules offer the check, and canContinueCard adds the card button, so one
  // payment exercises both actions.
  const pendingPayment = { amount: '20000', state: 'UNKNOWN', canContinueCard: true };
  const answers: Answers = {
    [LIST]: { purchases: [purchase('p1', { pendingPayment })] },
    [`POST ${ONE}/check-payment`]: { id: 'p2' },
    [`POST ${ONE}/resume-card`]: { checkout_url: 'http://elsewhere.test' },
    [`GET ${ONE}/receipts`]: {
      receipts: [
        { id: 'r1', amount: '9000.00', date: '2026-07-01', applied: true, refund: { amount: '500', state: 'X' } },
      ],
    },
  };
  await openList(answers);
  await press('Continue card payment');
  expect(screen.getByText('Card page unavailable. Check your payment.')).toBeVisible();
  // The check is answered with the id p2 although p1 was asked about. Such an answer must count as
  // a failed check, not as news about this purchase.
  await press('Check this payment');
  expect(screen.getByText('Could not check payment. Do not pay again.')).toBeVisible();
  await press('See payment history');
  for (const text of ['1 Jul 2026 · Received', 'Reference: r1', 'Refund: UGX 500 · Waiting for money to be returned'])
    expect(screen.getByText(text)).toBeVisible();
  await expect(checkInstalmentPayment('customer-1', 'p1')).rejects.toThrow('Account changed.');
  await expect(checkInstalmentPayment('customer-2', 'p1')).rejects.toThrow('Sign in again.');
});
