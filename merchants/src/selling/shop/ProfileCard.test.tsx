/*
 * Tests the shop settings card through what a user sees and taps, against a fake server that
 * answers by method and path. `openCard` renders the card with default answers, and a test can
 * swap an answer midway to play a colleague's change or a lost reply. The cases cover a
 * conflicting save, the choice of delivery places, a lost connection and a shop that is not
 * approved. The last table checks `isValidSection` directly, without rendering.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { capabilities } from '../../testing/capabilities';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { sellerShop } from '../../testing/sellerShop';
import { ProfileCard } from './ProfileCard';
import { isValidSection, shopForm } from './shopForm';

const SHOP = 'GET /seller/profile';
const SAVE = 'PUT /profile';

/**
 * The given answers are spread last, so they replace the defaults. The merged object itself is
 * returned as `answers`: writing to it later changes what the server says to the next request.
 */
const openCard = async (answers: Answers) => {
  const all: Answers = {
    'GET /me': { merchantId: 'm1', permissions: ['wholesale.manage'], capabilities: capabilities() },
    [SHOP]: sellerShop(),
    'GET /seller/profile/destinations': {
      cities: [{ city_id: 'kla', name: 'Kampala' }],
      stations: [{ station_id: 's1', operator_name: 'Wandegeya Point', address: 'Bombo Road' }],
    },
    ...answers,
  };
  const server = await openPart(<ProfileCard />, all, { assisted: false });
  await settle();
  return { answers: all, ...server };
};

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * `getByRole` throws if there is no such button, so a missing button fails the test and does not
 * pass as enabled.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

// The connection state is shared beyond a single test, so it is put back for the next one.
afterEach(() => act(() => setOnline(true)));

it('saves a rule over what a colleague changed meanwhile, only after a new tap', async () => {
  const { answers, calls } = await openCard({ [SAVE]: refusal(409, 'Conflict') });
  await press('Change order rules');
  type('Smallest order amount (UGX)', ' 5000.5 ');
  // From here a read returns version 2 with new terms, while the form was opened on version 1 and
  // holds a typed amount.
  answers[SHOP] = sellerShop({ version: 2, selling_terms: 'Cash only', min_order_value: '100.00' });
  await press('Save');
  expect(screen.getAllByText('Changed meanwhile. Check and save again.')).toHaveLength(1);
  expect(calls(SAVE)).toHaveLength(1);

  const saved = sellerShop({ version: 3, selling_terms: 'Cash only', min_order_value: '5000.50' });
  // The server stores the change, but its reply is lost. The card has to find out from a fresh
  // read that the save went through.
  answers[SAVE] = () => {
    answers[SHOP] = saved;
    return noAnswer();
  };
  await press('Save');
  // The untouched terms follow the colleague's 'Cash only', the typed amount stays, trimmed, and
  // the version is now 2.
  expect(calls(SAVE)[1]?.body).toEqual({
    section: 'orders',
    expected_version: 2,
    selling_terms: 'Cash only',
    min_order_value: '5000.5',
  });
  expect([shows('Saved.'), shows('Buy at least UGX 5,000.5')]).toEqual([true, true]);
});

it('chooses where to deliver free, and forgets a wrong amount once it is hidden', async () => {
  const { calls } = await openCard({ [SAVE]: { profile: sellerShop({ version: 2 }).profile } });
  await press('Change delivery');
  await press('Yes');
  await settle();
  expect(isOff('Save')).toBe(true);
  // Kampala is picked twice, which adds and then removes it; the pickup point alone remains and is
  // enough to allow saving.
  for (const [field, place] of [
    ['Choose a town or city', 'Kampala'],
    ['Choose a pickup point', 'Wandegeya Point · Bombo Road'],
    ['Choose a town or city', 'Kampala'],
  ] as const) {
    await press(field);
    await press(place, 'menuitem');
  }
  expect([shows('Kampala ×'), shows('Wandegeya Point ×'), isOff('Save')]).toEqual([false, true, false]);
  type('Free delivery from (UGX, empty = any)', '1,00');
  expect(isOff('Save')).toBe(true);
  await press('No');
  await press('Save');
  // '1,00' is no valid amount, so the body falls back to the saved minimum, which is null here.
  // The pickup point is still sent although the offer is off.
  expect(calls(SAVE)[0]?.body.free_delivery).toMatchObject({
    offered: false,
    min_order_value: null,
    pudo_station_ids: ['s1'],
  });
  expect(shows('Saved.')).toBe(true);
});

it('keeps what was typed without a connection, and then lets nothing be changed', async () => {
  await openCard({});
  await press('Change shop description');
  type('What should buyers know? (optional)', 'Phones');
  await act(async () => setOnline(false));
  expect(shows('Connect to change your shop settings.')).toBe(true);
  expect(screen.getByLabelText('What should buyers know? (optional)')).toHaveDisplayValue('Phones');
  expect(isOff('Save')).toBe(true);
});

it('opens nothing for a shop that may not sell', async () => {
  await openCard({ [SHOP]: sellerShop({ status: 'PENDING' }) });
  expect(shows('Wholesale selling is not approved right now. Contact Marevo Support.')).toBe(true);
  expect(screen.queryAllByRole('button')).toEqual([]);
});

// Blank text means no minimum. Two decimals at most pass, while zero and 1000000000000 are
// refused.
it.each([
  ['', true],
  ['  ', true],
  ['5000.5', true],
  ['5000.555', false],
  ['0', false],
  ['1000000000000', false],
])('takes a smallest order amount of "%s": %s', (min, isValid) => {
  const { profile } = sellerShop();
  if (!profile) throw new Error('There is a profile.');
  expect(isValidSection('orders', { ...shopForm(profile), min })).toBe(isValid);
});
