import { keyValueStore, secureStore } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { createSessionVault } from './createSessionVault';

const KEY = 'food checkout/7';
const SECURE_KEY = 'food_checkout_7';
const MARKER = `${KEY}.signed-out`;

const vaults = {
  plain: () => createSessionVault(KEY, keyValueStore),
  strict: () => createSessionVault(KEY, keyValueStore, { strict: true }),
  marked: () => createSessionVault(KEY, keyValueStore, { strict: true, preventRestoreAfterRemove: true }),
};
type Mode = keyof typeof vaults;

const failure = new Error('The store is broken');
const UNAVAILABLE = 'Secure storage is unavailable.';
const UNVERIFIED = 'Secure storage could not be verified.';

const faults = {
  none: () => undefined,
  'no secure store': () => void Object.assign(answers, { secureStoreAvailable: false }),
  'secure read fails': () => void jest.mocked(secureStore.get).mockRejectedValueOnce(failure),
  'secure write fails': () => void jest.mocked(secureStore.set).mockRejectedValueOnce(failure),
  'secure write is lost': () => void jest.mocked(secureStore.set).mockResolvedValueOnce(undefined),
  'secure delete fails': () => void jest.mocked(secureStore.remove).mockRejectedValueOnce(failure),
  'plain read fails': () => void jest.mocked(keyValueStore.getItem).mockRejectedValueOnce(failure),
  'plain write fails': () => void jest.mocked(keyValueStore.setItem).mockRejectedValueOnce(failure),
  'plain delete fails': () => void jest.mocked(keyValueStore.removeItem).mockRejectedValueOnce(failure),
};
type Fault = keyof typeof faults;

/** What the two stores hold: the value in each, and whether the vault is marked as signed out. */
interface Kept {
  secure?: string;
  plain?: string;
  marked?: true;
}

function keep({ secure, plain, marked }: Kept) {
  if (secure !== undefined) answers.secureItems.set(SECURE_KEY, { value: secure, accessibility: 'whenUnlocked' });
  if (plain !== undefined) answers.storedItems.set(KEY, plain);
  if (marked) answers.storedItems.set(MARKER, '1');
}

const kept = (): Kept => ({
  secure: answers.secureItems.get(SECURE_KEY)?.value,
  plain: answers.storedItems.get(KEY),
  marked: answers.storedItems.has(MARKER) || undefined,
});

const outcome = (operation: Promise<unknown>) => operation.catch((error: Error) => error.message);

beforeEach(resetDevice);

test.each<[Mode, Kept, Fault, string | null, Kept]>([
  ['plain', {}, 'none', null, {}],
  ['plain', { plain: 'old' }, 'none', 'old', { secure: 'old' }],
  ['plain', { plain: 'old' }, 'no secure store', 'old', { plain: 'old' }],
  ['plain', { plain: 'old' }, 'secure write fails', 'old', { plain: 'old' }],
  ['plain', { plain: 'old' }, 'plain read fails', null, { plain: 'old' }],
  ['plain', { secure: '', plain: 'old' }, 'none', 'old', { secure: 'old' }],
  // The older copy neither takes the place of the newer value nor passes for it.
  ['plain', { secure: 'new', plain: 'old' }, 'secure read fails', null, { secure: 'new', plain: 'old' }],
  ['strict', { secure: '', plain: 'old' }, 'none', '', { secure: '', plain: 'old' }],
  ['strict', { plain: 'old' }, 'none', 'old', { secure: 'old' }],
  ['strict', { plain: 'old' }, 'secure write is lost', UNVERIFIED, { plain: 'old' }],
  ['strict', { plain: 'old' }, 'no secure store', UNAVAILABLE, { plain: 'old' }],
  ['strict', { secure: 'new', plain: 'old' }, 'secure read fails', failure.message, { secure: 'new', plain: 'old' }],
  ['marked', { secure: 'new', marked: true }, 'none', null, { secure: 'new', marked: true }],
  ['marked', { secure: 'new', marked: true }, 'plain read fails', failure.message, { secure: 'new', marked: true }],
])('%s get: %j, %s', async (mode, before, fault, result, after) => {
  keep(before);
  faults[fault]();
  expect(await outcome(vaults[mode]().get())).toBe(result);
  expect(kept()).toEqual(after);
});

test.each<[Mode, Fault, string | undefined, Kept]>([
  ['plain', 'none', undefined, { secure: 'new' }],
  ['plain', 'secure write fails', failure.message, { secure: 'older', plain: 'old' }],
  ['plain', 'plain delete fails', undefined, { secure: 'new', plain: 'old' }],
  ['strict', 'none', undefined, { secure: 'new' }],
  ['strict', 'no secure store', UNAVAILABLE, { secure: 'older', plain: 'old' }],
  ['strict', 'secure write is lost', UNVERIFIED, { secure: 'older', plain: 'old' }],
  ['marked', 'none', undefined, { secure: 'new' }],
  ['marked', 'plain write fails', failure.message, { secure: 'older', plain: 'old' }],
  ['marked', 'secure write fails', failure.message, { secure: 'older', plain: 'old', marked: true }],
])('%s set: %s', async (mode, fault, result, after) => {
  keep({ secure: 'older', plain: 'old' });
  faults[fault]();
  expect(await outcome(vaults[mode]().set('new'))).toBe(result);
  expect(kept()).toEqual(after);
});

test.each<[Mode, Fault, string | undefined, Kept]>([
  ['plain', 'none', undefined, {}],
  ['plain', 'secure delete fails', undefined, { secure: 'new' }],
  ['strict', 'secure delete fails', failure.message, { secure: 'new' }],
  ['marked', 'none', undefined, { marked: true }],
  ['marked', 'secure delete fails', failure.message, { secure: 'new', marked: true }],
  ['marked', 'plain write fails', failure.message, {}],
  ['marked', 'no secure store', UNAVAILABLE, { secure: 'new', marked: true }],
])('%s remove: %s', async (mode, fault, result, after) => {
  keep({ secure: 'new', plain: 'old' });
  faults[fault]();
  expect(await outcome(vaults[mode]().remove())).toBe(result);
  expect(kept()).toEqual(after);
});

test('without a secure store a plain vault keeps its value in plain storage', async () => {
  faults['no secure store']();
  const vault = vaults.plain();
  await vault.set('new');
  expect([await vault.get(), kept()]).toEqual(['new', { plain: 'new' }]);
  await vault.remove();
  expect(await vault.get()).toBeNull();
});

test.each<Mode>(['plain', 'strict', 'marked'])('%s: operations run in the order of their calls', async (mode) => {
  const vault = vaults[mode]();
  const setLate: typeof secureStore.set = async (key, value, accessibility) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    answers.secureItems.set(key, { value, accessibility });
  };
  jest.mocked(secureStore.set).mockImplementationOnce(setLate).mockRejectedValueOnce(failure);
  const results = [
    vault.set('late'),
    vault.remove(),
    vault.get(),
    vault.set('failing'),
    vault.set('last'),
    vault.get(),
  ];
  expect(await Promise.all(results.map(outcome))).toEqual([
    undefined,
    undefined,
    null,
    failure.message,
    undefined,
    'last',
  ]);
  expect(kept()).toEqual({ secure: 'last' });
});
