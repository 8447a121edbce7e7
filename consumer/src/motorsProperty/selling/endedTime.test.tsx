/*
 * Checks that unsaved words about a vehicle are kept apart for each customer who is served on one
 * device. The single test mounts the whole shop three times and resets the device only at the
 * start, so whatever is stored has to survive the unmounting. The order of the visits matters:
 * amina types, joy must find nothing, and amina must find her words again before she discards
 * them.
 */
import { resetDevice } from '@marevo/device/testing';
import { answerCalls, press, settle } from '@marevo/ui/testing';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ConsumerCommerce } from '../../ConsumerCommerce';

const LISTINGS = '/consumer/assets/selling/listings';

/** An agent begins to shop for this customer, and opens the vehicle on sale. */
async function openVehicle(customer: string) {
  render(
    <ConsumerCommerce
      context={{ id: 'c1', membership_id: 'm1', customer_id: customer, expires_at: '2099-01-01T00:00:00Z' }}
      name={customer}
      agentToken="t1"
      apiBase="https://api.test"
      onExit={() => undefined}
    />,
  );
  // Calls are answered asynchronously, so the loop lets pending work finish until the entry shows;
  // pressing earlier would find nothing.
  while (!screen.queryByText('Motors')) await settle();
  fireEvent.press(screen.getByText('Motors'));
  await settle();
  for (const name of ['My vehicles and activity', 'Vehicles I am selling', /^Manage vehicle/]) await press(name);
  while (!screen.queryByText('Price & place')) await settle();
}

const WORDS = 'Anything else?';

it('what was typed about a vehicle outlives the time with its seller, and nobody else sees it', async () => {
  resetDevice();
  const listing = { listing_id: 'a', vertical: 'MOTORS', state: 'ACTIVE', version: 1, title: 'Ist', currency: 'UGX' };
  answerCalls({
    [`GET ${LISTINGS}`]: { listings: [listing] },
    [`GET ${LISTINGS}/a`]: { listing: { ...listing, asset: { asset_kind: 'CAR' } } },
  });
  await openVehicle('amina');
  for (const name of ['Condition', 'Other details (optional)']) await press(name);
  fireEvent.changeText(screen.getByLabelText(WORDS), 'New tyres');
  // The agent's time is over, and the shop closes by itself.
  screen.unmount();

  await openVehicle('joy');
  for (const name of ['Condition', 'Other details (optional)']) await press(name);
  expect(screen.getByLabelText(WORDS)).toHaveDisplayValue('');
  screen.unmount();

  await openVehicle('amina');
  // Nobody pressed "Condition" on this visit: the page reopens with the field already showing.
  expect(screen.getByLabelText(WORDS)).toHaveDisplayValue('New tyres');
  await press('Back');
  await press('Leave');
  await press(/^Manage vehicle/);
  // Leave gives the words up, so the vehicle opens afresh without that field.
  expect(screen.queryByLabelText(WORDS)).toBeNull();
});
