/*
 * Checks the payment box and the summary of proceeds through what a seller sees and what onPay
 * receives. The box gets its methods from a fake answer that a test can replace before asking
 * again.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openPart, press, refusal, settle } from '../../testing/openScreen';
import { PayBox } from './PayBox';
import { YouReceive } from './YouReceive';

const METHODS = 'GET /consumer/payment-methods/available';
/**
 * OTHER stands between the two known networks as a provider that the box has no choice for.
 */
const NETWORKS = { providers: [{ provider: 'AIRTEL' }, { provider: 'OTHER' }, { provider: 'MTN' }] };
const ALL = { ...NETWORKS, card_brands: [{ brand: 'VISA' }] };

const payButton = () => screen.getByTestId('c2c-pay');
const type = (number: string) => fireEvent.changeText(screen.getByLabelText('Mobile-money number'), number);

/**
 * The answers are returned so that a test can change what the next fetch brings.
 */
async function openBox(available: unknown, props = {}) {
  const onPay = jest.fn();
  const answers = { [METHODS]: available };
  await openPart(<PayBox amount="5000.00" onPay={onPay} pending={false} {...props} />, answers);
  return { onPay, answers };
}

it('takes a Ugandan number, and hands it over as it was typed', async () => {
  const { onPay } = await openBox(ALL);
  // The server offers Visa, but the box leaves cards out unless allowCard is set.
  expect(screen.queryByText('Visa card')).toBeNull();
  // Nothing typed, one digit too few, and a number with a foreign country code.
  for (const number of ['', '0772 345 67', '+254 712 345 678']) {
    type(number);
    expect(payButton()).toBeDisabled();
  }
  // Only the outer spaces are trimmed. Brackets, inner spaces and the hyphen reach the caller.
  type(' (0772) 345-678 ');
  await press('Pay UGX 5,000');
  expect(onPay.mock.calls).toEqual([['MTN', '(0772) 345-678']]);
});

it('says what a number lacks, without moving the button below when the field is left', async () => {
  await openBox(ALL);
  const field = screen.getByLabelText('Mobile-money number');
  const hint = () => screen.queryByText('Type a whole Ugandan number, for example 0701 234 567.');
  fireEvent(field, 'focus');
  expect(hint()).toBeNull();
  type('0772 345 67');
  expect(hint()).toBeVisible();
  fireEvent(field, 'blur');
  expect(hint()).toBeVisible();
  type('0772 345 678');
  expect(hint()).toBeNull();
});

// The doubt depends on number and method together, so it goes when Airtel is chosen. It is only a
// note and does not disable the button.
it('questions a number that looks like one of another network, but takes it', async () => {
  const { onPay } = await openBox(ALL);
  const doubt = () => screen.queryByText(/^This looks like an Airtel number/);
  type('0701 234 567');
  expect(doubt()).toBeVisible();
  await press('Airtel Money');
  expect(doubt()).toBeNull();
  await press('MTN Mobile Money');
  await press('Pay UGX 5,000');
  expect(onPay.mock.calls).toEqual([['MTN', '0701 234 567']]);
});

it('pays only by what is offered now', async () => {
  const { onPay, answers } = await openBox(refusal(503, 'Closed.'), { allowCard: true });
  type('0772345678');
  expect(payButton()).toBeDisabled();
  // MTN is still selected but not offered now, so a valid number alone does not enable the button.
  answers[METHODS] = { providers: [{ provider: 'AIRTEL' }], card_brands: [{ brand: 'VISA' }] };
  await press('Check payment methods');
  expect(payButton()).toBeDisabled();
  await press('Visa card');
  expect(screen.queryByLabelText('Mobile-money number')).toBeNull();
  await press('Pay UGX 5,000');
  expect(onPay.mock.calls[0][0]).toBe('VISA');
});

it.each([
  ['10000', 5, 'Marevo platform fee (5%): UGX 500', 'You receive: UGX 9,500'],
  ['999', 7.5, 'Marevo platform fee (7.5%): UGX 74.92', 'You receive: UGX 924.08'],
])('tells what a sale for %s brings', async (price, percent, fee, proceeds) => {
  await openPart(<YouReceive price={price} percent={percent} sellerPaysDelivery={false} />, {});
  await settle();
  expect([screen.getByText(fee), screen.getByText(proceeds)]).toHaveLength(2);
});

// A zero price, an empty one, which also counts as zero, and a missing percentage each hide the
// whole card.
it.each([
  ['0', 5],
  ['', 5],
  ['1000', undefined],
])('says nothing without a price or fee: "%s", %s', async (price, percent) => {
  await openPart(<YouReceive price={price} percent={percent} sellerPaysDelivery />, {});
  expect(screen.queryByTestId('c2c-you-receive')).toBeNull();
});
