import { secureStore } from '@marevo/device';
import { operationsTheme, statusColors } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { noAnswer, openScreen, press, refusal, settle } from '../../../testing/openScreen';
import { DEAL_AT, dealCheckout, dealDetail, dealRecord } from '../testing/dealAnswers';

const PAY = `POST ${DEAL_AT}/pay`;

/** The deal after this payment was begun. */
const withPayment = (state: string) => {
  const latestPayment = { id: 'p1', rail: 'MTN', state };
  return {
    [`GET ${DEAL_AT}`]: dealDetail({ version: 4, payment_state: state }),
    [`GET ${DEAL_AT}/checkout`]: dealCheckout(dealRecord({ version: 4, canPay: false, latestPayment }), {
      paymentState: state,
    }),
    [`GET ${DEAL_AT}/payments/p1`]: latestPayment,
  };
};

const open = async (changes: Record<string, unknown> = {}) => {
  const answers: Record<string, unknown> = {
    [`GET ${DEAL_AT}`]: dealDetail(),
    [`GET ${DEAL_AT}/checkout`]: dealCheckout(),
    ...changes,
  };
  const server = await openScreen('AssetDeal', { dealId: 'd1' }, answers);
  await screen.findByText('Toyota Allion');
  await settle();
  return { answers, ...server };
};
const has = (name: string) => screen.queryByRole('button', { name }) !== null;
const PAY_IT = 'Pay UGX 25,000,000';

const reviewMtn = async () => {
  await press('Choose how to pay');
  await press('MTN Mobile Money');
  await press('Review payment');
};

it('offers only a check after a lost answer, also on a page opened anew, and then the same payment', async () => {
  const { answers, calls, container } = await open({ [PAY]: noAnswer });
  await reviewMtn();
  await press(PAY_IT);
  expect([has('Check payment'), has('Choose how to pay'), has('Cancel this deal')]).toEqual([true, false, false]);
  act(() => container.goBack());
  await settle();
  act(() => container.navigate('AssetDeal', { dealId: 'd1' }));
  await settle();
  expect([has('Check payment'), has(PAY_IT), has('Choose how to pay')]).toEqual([true, false, false]);
  await press('Check payment');
  expect(screen.getByText('Confirm payment of UGX 25,000,000 using MTN Mobile Money.')).toBeOnTheScreen();
  answers[PAY] = () => {
    Object.assign(answers, withPayment('PENDING'));
    return { id: 'p1', rail: 'MTN', state: 'PENDING' };
  };
  await press(PAY_IT);
  const bodies = calls(PAY).map(({ body }) => body);
  expect(bodies).toHaveLength(2);
  expect(bodies[1]).toEqual(bodies[0]);
  expect(bodies[0]).toEqual({
    rail: 'MTN',
    confirm: true,
    idempotency_key: expect.stringMatching(/^\d+-\w{10}$/),
    expected_amount: '25000000.00',
    expected_currency: 'UGX',
    expected_version: 3,
  });
  expect([has('Check payment'), has(PAY_IT), has('Choose how to pay')]).toEqual([false, false, false]);
});

it('names the checks that have failed since the buyer opened the listing, until they choose how to pay', async () => {
  const offer = { offer_id: 'o1', listing_id: 'l1', listing: { title: 'Toyota Allion', state: 'UNDER_OFFER' } };
  const listing = { listingId: 'l1', vertical: 'MOTORS', title: 'Toyota Allion' };
  const answers: Record<string, unknown> = {
    'GET /consumer/assets/motor-offers': {
      offers: [
        { ...offer, listing_id: 'l2' },
        { ...offer, deal_id: 'd1' },
      ],
    },
    'GET /consumer/assets/listings/l1': { listing, trust: [] },
    [`GET ${DEAL_AT}`]: dealDetail(),
    [`GET ${DEAL_AT}/checkout`]: dealCheckout(),
  };
  const { container } = await openScreen('AssetListing', { listingId: 'l1' }, answers);
  await settle();
  const trust = [{ dimension: 'OFFICIAL_SEARCH', status: 'FAILED', source: 'REGISTRY' }];
  answers['GET /consumer/assets/listings/l1'] = { listing, trust };
  act(() => container.navigate('AssetDeal', { dealId: 'd1' }));
  await settle();
  screen.getByText('Official vehicle search');
  await press('Choose how to pay');
  expect(screen.queryByText('Official vehicle search')).toBeNull();
});

it('lets nobody pay before the phone has told of an earlier payment', async () => {
  const { container } = await open();
  act(() => container.goBack());
  await settle();
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('The phone is locked.'));
  act(() => container.navigate('AssetDeal', { dealId: 'd1' }));
  await settle();
  expect(screen.getByText('The phone is locked.')).toBeOnTheScreen();
  expect(has('Choose how to pay')).toBe(false);
  await press('Try again');
  expect(screen.getByRole('button', { name: 'Choose how to pay' })).toBeEnabled();
  act(() => container.goBack());
  await settle();
  jest.mocked(secureStore.get).mockResolvedValueOnce('{"body":');
  act(() => container.navigate('AssetDeal', { dealId: 'd1' }));
  await settle();
  screen.getByText('Do not pay again. Ask Marevo Support if you have paid already.');
  expect([has('Choose how to pay'), has('Contact support')]).toEqual([false, true]);
});

it('keeps the tapped button while a payment is on its way, and tells of it on a page opened anew', async () => {
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick', 'Date', 'performance'],
  });
  const { answers, container } = await open();
  const asBefore = { ...answers };
  let arrive: (answer: object) => void = () => undefined;
  answers[PAY] = () => new Promise((resolve) => (arrive = resolve));
  await reviewMtn();
  await press(PAY_IT);
  Object.assign(answers, withPayment('CREATED'));
  act(() => jest.advanceTimersByTime(60_000));
  await settle();
  expect(screen.getByRole('button', { name: PAY_IT })).toBeBusy();
  jest.useRealTimers();
  Object.assign(answers, asBefore);
  act(() => container.goBack());
  await settle();
  act(() => container.navigate('AssetDeal', { dealId: 'd1' }));
  await settle();
  screen.getByText('Your payment of UGX 25,000,000 is being sent. Wait for the answer.');
  expect([has(PAY_IT), has('Choose how to pay')]).toEqual([false, false]);
  Object.assign(answers, withPayment('PENDING'));
  arrive({ id: 'p1', rail: 'MTN', state: 'PENDING' });
  await settle();
  await settle();
  expect(screen.getAllByText('Waiting for payment confirmation').length).toBeGreaterThan(0);
});

it.each([
  ['PENDING', 'Waiting for payment confirmation', 'warning'],
  ['CAPTURED', 'Payment confirmed', 'success'],
] as const)('tells of no payment that went out in the colour of a failure: %s', async (state, text, tone) => {
  await open({ [PAY]: { id: 'p1', rail: 'MTN', state } });
  await reviewMtn();
  await press(PAY_IT);
  const { color } = StyleSheet.flatten(screen.getByText(text).props.style);
  expect(color).toBe(statusColors(operationsTheme, tone).fg);
});

it('follows a payment that has arrived although its answer was lost', async () => {
  const { answers, calls } = await open();
  answers[PAY] = () => {
    Object.assign(answers, withPayment('PENDING'));
    return noAnswer();
  };
  await reviewMtn();
  await press(PAY_IT);
  expect(screen.getAllByText('Waiting for payment confirmation').length).toBeGreaterThan(0);
  expect([has('Check payment'), has(PAY_IT)]).toEqual([false, false]);
  expect(calls(PAY)).toHaveLength(1);
});

it('takes a new key after a refusal, and another look when the deal has changed', async () => {
  const { answers, calls } = await open({ [PAY]: refusal(409, 'The price has changed.') });
  await reviewMtn();
  answers[`GET ${DEAL_AT}/checkout`] = dealCheckout(dealRecord(), { agreedPrice: '26000000' });
  await press(PAY_IT);
  expect(screen.getByText('Payment details changed. Review the current price and method.')).toBeOnTheScreen();
  expect(calls(PAY)).toHaveLength(0);
  expect(has('Review payment')).toBe(true);

  answers[PAY] = () => refusal(409, 'Not now.');
  for (let time = 0; time < 2; time++) {
    if (has('Review payment')) await press('Review payment');
    await press('Pay UGX 26,000,000');
    expect(screen.getByText('Not now.')).toBeOnTheScreen();
  }
  const keys = calls(PAY).map(({ body }) => body.idempotency_key);
  expect(new Set(keys).size).toBe(2);
});
