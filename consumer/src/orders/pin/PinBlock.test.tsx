import { fireEvent, screen } from '@testing-library/react-native';
import { openPart, press, refusal, settle } from '../../testing/openScreen';
import { orderView } from '../detail/orderView';
import { PinBlock } from './PinBlock';

const HELP = 'POST /consumer/orders/order%201/assisted-pin-help';

const block = (pin: string | null | undefined, state = 'OUT_FOR_DELIVERY') => {
  const order = { order_id: 'order 1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'DELIVERY' };
  const record = { order, lines: [] };
  return <PinBlock view={orderView({ record, failed: false, online: true, pin, refresh: () => undefined })} />;
};

it.each([
  ['an agent, who passes it on to the customer', true],
  ['the customer', false],
])('shows the PIN that this device holds, to be read out and to be scanned, to %s', async (_, assisted) => {
  await openPart(block('0421'), {}, { assisted });
  screen.getByLabelText('Confirmation PIN 0 4 2 1');
  screen.getByLabelText('Pickup PIN QR code');
  expect(screen.queryAllByText(/^Write this PIN down for the customer/)).toHaveLength(Number(assisted));
});

it.each([
  ['a closed order', '0421', 'COMPLETE'],
  ['a closed order without a PIN', null, 'CANCELLED'],
  ['an order that the shop declined', null, 'MERCHANT_REJECTED'],
  ['a PIN that is still being read', undefined, 'PREPARING'],
])('shows nothing for %s', async (_, pin, state) => {
  await openPart(block(pin, state), {});
  expect(screen.queryByText(/PIN/)).toBeNull();
});

it('lets the agent ask for help once where the PIN is elsewhere, and again after a failure', async () => {
  const answers: Record<string, unknown> = { [HELP]: () => refusal(503, 'Busy') };
  const { calls } = await openPart(block(null), answers);
  const ask = screen.getByRole('button', { name: 'Get help with PIN' });
  fireEvent.press(ask);
  fireEvent.press(ask);
  await settle();
  expect(calls(HELP)).toHaveLength(1);
  screen.getByText('Could not request help. Try again.');
  answers[HELP] = {};
  await press('Get help with PIN');
  screen.getByText(/^Help requested\./);
  expect(screen.queryByText('Could not request help. Try again.')).toBeNull();
  expect(calls(HELP)[1]?.body).toEqual({});
});
