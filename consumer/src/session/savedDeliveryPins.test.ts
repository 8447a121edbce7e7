/*
 * Checks the PIN record through its public functions, and looks at the raw stored text where the
 * result alone would not show what was written. Store failures are queued one call at a time, so
 * their number decides whether a retry succeeds. PINs that could not be written stay in module
 * memory until a later save or a clearing removes them.
 */
import { secureStore } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { clearDeliveryPins, getDeliveryPin, saveDeliveryPin, setDeliveryPinAccount } from './savedDeliveryPins';

const KEY = 'marevo_consumer_delivery_pins_v2-0061';
const stored = () => answers.secureItems.get(KEY)?.value;

beforeEach(() => {
  resetDevice();
  setDeliveryPinAccount('a');
});

// The 41st save pushes out 'o1'. Saving 'o2' again moves it from the front to the end, so 40
// remain and 'o3' is now the oldest.
it('keeps the newest 40, each order once', async () => {
  for (let order = 1; order <= 41; order++) await saveDeliveryPin(`o${order}`, '1234');
  await saveDeliveryPin('o2', '9999');
  expect(await getDeliveryPin('o1')).toBeNull();
  expect(await getDeliveryPin('o2')).toBe('9999');
  const orders = Object.keys(JSON.parse(stored() ?? ''));
  expect([orders.length, orders[0], orders.at(-1)]).toEqual([40, 'o3', 'o2']);
});

it.each(['123', '12345', '12a4'])('saves no PIN like %s', async (pin) => {
  await saveDeliveryPin('o1', pin);
  expect(stored()).toBeUndefined();
});

// The switch changes the revision that the save captured, so it writes to neither account, and
// returning to 'a' later does not bring the PIN back.
it('keeps accounts apart, also when one leaves while the phone writes', async () => {
  const saving = saveDeliveryPin('o1', '1234');
  setDeliveryPinAccount('b');
  await saving;
  expect(await getDeliveryPin('o1')).toBeNull();
  setDeliveryPinAccount('a');
  expect(await getDeliveryPin('o1')).toBeNull();
});

it.each(['not JSON', '[]', 'null'])('replaces the unreadable record %s', async (value) => {
  answers.secureItems.set(KEY, { value, accessibility: 'whenUnlocked' });
  await saveDeliveryPin('o1', '1234');
  expect(await getDeliveryPin('o1')).toBe('1234');
});

it('tries a silent store once more, and then leaves it alone', async () => {
  await saveDeliveryPin('o1', '1234');
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('Busy'));
  expect(await getDeliveryPin('o1')).toBe('1234');
  // Two failures use up the read and its one retry. The save then keeps 'o2' in memory only, where
  // the lookup below finds it.
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('Busy')).mockRejectedValueOnce(new Error('Busy'));
  await saveDeliveryPin('o2', '5678');
  // The store could not be read: a record written now would have lost the first PIN.
  expect(stored()).toBe('{"o1":"1234"}');
  expect(await Promise.all(['o1', 'o2'].map(getDeliveryPin))).toEqual(['1234', '5678']);
});

it('knows the PINs that a full phone could not store, each for its account, and writes them with the next', async () => {
  await saveDeliveryPin('o1', '1234');
  // A write is not retried, so each failure costs one save. Memory is searched before the store,
  // which is why 'o1' gives 4321 although the store still holds 1234.
  jest.mocked(secureStore.set).mockRejectedValueOnce(new Error('Full')).mockRejectedValueOnce(new Error('Full'));
  await saveDeliveryPin('o2', '5678');
  await saveDeliveryPin('o1', '4321');
  expect(await Promise.all(['o1', 'o2'].map(getDeliveryPin))).toEqual(['4321', '5678']);
  setDeliveryPinAccount('b');
  expect(await getDeliveryPin('o2')).toBeNull();

  setDeliveryPinAccount('a');
  await saveDeliveryPin('o3', '9012');
  expect(JSON.parse(stored() ?? '')).toEqual({ o1: '4321', o2: '5678', o3: '9012' });
});

it('forgets at the end of a sign-in, although the account has gone', async () => {
  await saveDeliveryPin('o1', '1234');
  // The account is captured as soon as this is called, before the next line sets it to null.
  const clearing = clearDeliveryPins();
  setDeliveryPinAccount(null);
  await clearing;
  expect(stored()).toBeUndefined();

  setDeliveryPinAccount('a');
  await saveDeliveryPin('o1', '1234');
  jest.mocked(secureStore.remove).mockRejectedValueOnce(new Error('Busy'));
  // The save of 'o2' uses up this failure, so the '{}' written after the failed removal goes
  // through.
  jest.mocked(secureStore.set).mockRejectedValueOnce(new Error('Full'));
  await saveDeliveryPin('o2', '5678');
  await clearDeliveryPins();
  expect(await Promise.all(['o1', 'o2'].map(getDeliveryPin))).toEqual([null, null]);
});
