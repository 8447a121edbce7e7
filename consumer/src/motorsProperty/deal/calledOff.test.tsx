/*
 * Opens the deal screen with prepared answers and checks what it still says about money once a
 * deal is cancelled, closed or refunded. The tables change a few fields of the default deal and
 * checkout, and `open` waits until the page has settled before anything is read from it. One test
 * goes further: it loses the answer to a payment and then changes the served deal between
 * refreshes.
 */
import { screen } from '@testing-library/react-native';
import { noAnswer, openScreen, press, settle } from '../../testing/openScreen';
import { DEAL_AT, dealCheckout, dealDetail, dealRecord } from './testing/dealAnswers';

const DEAL = `GET ${DEAL_AT}`;
const CHECKOUT = `GET ${DEAL_AT}/checkout`;
const OVER = '2026-03-01T08:00:00Z';
const PAYING = { latestPayment: { id: 'p1', rail: 'MTN', state: 'PENDING' } };

async function open(answers: Record<string, unknown>) {
  // The answers are passed on as the same object, which lets a test replace an entry later and
  // have the next read meet it.
  await openScreen('AssetDeal', { dealId: 'd1' }, answers);
  // The title comes from the offer, so finding it shows that the deal itself is on the screen and
  // not the skeleton.
  await screen.findByText('Toyota Allion');
  await settle();
}

// Each row holds a name, changes to the deal, changes to the record, the payment state, and the
// texts that must be seen.
it.each([
  ['goes on', {}, {}, 'CREATED', ['You pay', 'Payment not confirmed', 'Money status', 'Seller proceeds']],
  ['was cancelled', { withdrawn_at: OVER }, {}, 'CREATED', []],
  ['was cancelled, and a problem is open', { withdrawn_at: OVER }, { dispute: true }, 'CREATED', ['Money status']],
  [
    'was cancelled while a payment went out',
    { withdrawn_at: OVER },
    PAYING,
    'CREATED',
    ['Waiting for', 'Money status'],
  ],
  ['was refunded', { closed_at: OVER }, {}, 'REFUNDED', ['Payment refunded', 'Money status']],
])('tells the buyer only of money that still moves, when the deal %s', async (_, deal, record, paymentState, told) => {
  // The payment state goes into both answers, so that deal and checkout do not contradict each
  // other.
  await open({
    [DEAL]: dealDetail({ payment_state: paymentState, ...deal }),
    [CHECKOUT]: dealCheckout(dealRecord({ canPay: false, ...record }), { paymentState }),
  });
  const all = [
    'You pay',
    'Payment not confirmed',
    'Waiting for',
    'Payment refunded',
    'Money status',
    'Seller proceeds',
  ];
  // Filtering keeps the order of `all`, so the expected texts must be listed in that order. Exact
  // equality fails on an extra text as well as on a missing one: a plainly cancelled deal must
  // yield an empty list.
  expect(all.filter((text) => screen.queryAllByText(new RegExp(`^${text}`)).length > 0)).toEqual(told);
});

it('keeps the card of a payment whose answer was lost until the deal is closed, and then forgets that payment', async () => {
  const answers: Record<string, unknown> = {
    [DEAL]: dealDetail(),
    [CHECKOUT]: dealCheckout(),
    [`POST ${DEAL_AT}/pay`]: noAnswer,
  };
  await open(answers);
  // Walks through the payment up to the press that sends it; `noAnswer` then leaves its result
  // unknown.
  for (const name of ['Choose how to pay', 'MTN Mobile Money', 'Review payment', 'Pay UGX 25,000,000'])
    await press(name);
  // Serves a withdrawn deal whose record is open or closed, refreshes, and tells whether the
  // payment card is still there.
  const isTold = async (closed: boolean) => {
    answers[DEAL] = dealDetail({ withdrawn_at: OVER });
    answers[CHECKOUT] = dealCheckout(dealRecord({ canPay: false, closed }));
    await press('Refresh status');
    return screen.queryByText('Payment not confirmed') !== null;
  };
  // The order matters: the open record has to be seen first, since the closed one makes the page
  // forget the payment.
  expect(await isTold(false)).toBe(true);
  expect(await isTold(true)).toBe(false);
});

it.each([
  [{}, true],
  [{ withdrawn_at: OVER }, false],
  [{ closed_at: OVER, settlement_state: 'REFUNDED' }, false],
])('promises the seller of a property money only while the sale %j can bring it', async (deal, isPromised) => {
  // The figures agree with each other: 3% of 25,000,000 is 750,000, which leaves 24,250,000.
  const allocation = { commission: '750000', sellerEntitlement: '24250000', commissionPercent: 3 };
  await open({
    [DEAL]: dealDetail({ vertical: 'PROPERTY', ...deal }, { role: 'SELLER', allocation }),
    [CHECKOUT]: dealCheckout(undefined, { property: dealRecord({ canPay: false }) }),
  });
  expect(screen.queryByText(/^Your agreed proceeds/) !== null).toBe(isPromised);
});

it('still says what Marevo found when it refunds the buyer because of a check', async () => {
  // The rejected check carries the note to be shown. The pending handover is there to prove that a
  // called-off deal no longer asks for open checks.
  const steps = [
    { code: 'DOCUMENT_CHECK', state: 'REJECTED', required: true, note: 'The chassis number differs.' },
    { code: 'HANDOVER', state: 'PENDING', required: true },
  ];
  await open({
    [DEAL]: dealDetail({ closed_at: OVER, payment_state: 'REFUNDED', settlement_state: 'REFUNDED' }, { steps }),
    [CHECKOUT]: dealCheckout(dealRecord({ canPay: false }), { paymentState: 'REFUNDED', settlementState: 'REFUNDED' }),
  });
  screen.getByText('Vehicle documents: The chassis number differs.');
  // The pattern covers the singular and the plural of the line in ChecksCard.
  expect(screen.queryByText(/still needs? acceptance/)).toBeNull();
});
