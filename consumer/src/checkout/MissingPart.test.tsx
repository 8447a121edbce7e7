import { PageScrollContext } from '@marevo/ui';
import { fireEvent, screen } from '@testing-library/react-native';
import { openPart, press, type SentCall, settle } from '../testing/openScreen';
import { answers, quote } from '../testing/pricedCheckout';
import { CheckoutForm } from './CheckoutForm';

const ORDER = 'POST /consumer/checkout';

const page = {
  watch: () => () => undefined,
  now: () => 0,
  goTo: () => undefined,
  show: jest.fn(() => () => undefined),
};

async function openForm(given: Record<string, unknown>) {
  const shop = await openPart(
    <PageScrollContext value={page}>
      <CheckoutForm navigation={{ navigate: jest.fn() }} openOrder={jest.fn()} />
    </PageScrollContext>,
    answers(given),
  );
  await settle();
  await settle();
  return shop;
}

const typePhone = (phone: string) => fireEvent.changeText(screen.getByLabelText('Recipient phone (optional)'), phone);

const choose = async (field: string, option: string) => {
  await press(field);
  fireEvent.press(screen.getByRole('menuitem', { name: option }));
  await settle();
};

it.each([
  [
    'half a phone number',
    /^Type the whole phone number/,
    async () => {
      await press(/^More options/);
      // On a phone, a tap on a button leaves a field in use.
      fireEvent(screen.getByLabelText('Recipient phone (optional)'), 'focus');
      typePhone('0772 123 45');
    },
    async () => typePhone('0772 123 456'),
  ],
  [
    'no day',
    /^Choose a delivery day and time/,
    () => press('Choose a day and time'),
    async () => {
      await choose('Day', 'Mon 4 Jan');
      await choose('Time', '10:00 to 12:00');
    },
  ],
])('orders nothing with %s, which comes into view at each tap', async (_, reason, leaveOut, complete) => {
  const { calls } = await openForm({
    'POST /consumer/delivery-quote': (sent: SentCall) => ({
      ...quote(sent),
      schedule_slots: [{ day: 'd1', start: 's1', label: 'Mon 4 Jan, 10:00 to 12:00' }],
    }),
    [ORDER]: { order: { order_id: 'o1' } },
  });
  await leaveOut();
  await settle();
  expect(screen.queryByText(reason)).toBeNull();
  page.show.mockClear();
  for (const times of [1, 2]) {
    await press('Continue to payment');
    await settle();
    expect(page.show).toHaveBeenCalledTimes(times);
    screen.getByText(reason);
  }
  expect(calls(ORDER)).toEqual([]);
  await complete();
  expect(screen.queryByText(reason)).toBeNull();
  await press('Continue to payment');
  await settle();
  expect(calls(ORDER)).toHaveLength(1);
});

it.each([
  ['the places', { 'GET /consumer/saved-locations': [] }, 'Choose where to deliver to continue.'],
  [
    'the vehicles',
    {
      'POST /consumer/delivery-quote': (sent: SentCall) => ({
        ...quote(sent),
        vehicle_choice_required: true,
        vehicle_options: ['VAN', 'TRUCK'].map((preference) => ({ preference, label: preference, delivery_total: '1' })),
      }),
    },
    'Choose a delivery option to continue.',
  ],
])('leads from the line below the closed button to %s', async (_, given, line) => {
  await openForm(given);
  expect(screen.getByRole('button', { name: 'Continue to payment' })).toBeDisabled();
  page.show.mockClear();
  await press(line);
  expect(page.show).toHaveBeenCalledTimes(1);
});
