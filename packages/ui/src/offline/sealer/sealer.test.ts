/*
 * Checks the text encoding, then holds the phone's and the browser's sealer to the same
 * expectations, and last follows how the phone's key is made, kept and read again. A second sealer
 * from `newSealer` has no key in memory but reads the same secure store, so it stands for the app
 * after a restart.
 */
import { cipher, secureStore } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { createNativeOfflineSealer } from './createNativeOfflineSealer';
import { UnreadableTextError } from './offlineSealer';
import { utf8Decode, utf8Encode } from './utf8';
import { createWebSealer } from './webSealer';

const newSealer = () => createNativeOfflineSealer('offline_key', secureStore, cipher);

beforeEach(resetDevice);

it.each([
  ['letters of one to four bytes', 'Kawa ñ ≤ 🍵'],
  ['a long text', 'Mugati 🍞 '.repeat(3000)],
  ['nothing', ''],
])('writes %s as UTF-8', (_, text) => {
  const bytes = utf8Encode(text);
  // Compares with Node's own encoding, since a round trip alone would also pass with a wrong
  // encoding that is undone the same way.
  expect(Buffer.from(bytes).equals(Buffer.from(text))).toBe(true);
  expect(utf8Decode(bytes)).toBe(text);
});

it('keeps halves of surrogate pairs', () => {
  // None of these halves forms a pair: the last two stand in the wrong order. `TextEncoder` would
  // replace each with U+FFFD and lose the text.
  const text = 'a\ud83c b\udf75\ud83c';
  expect(utf8Decode(utf8Encode(text))).toBe(text);
  // 0xD83C splits into the bits 1101, 100000 and 111100, which give the three bytes ED, A0 and BC.
  expect(utf8Encode('\ud83c')).toEqual(Uint8Array.from([0xed, 0xa0, 0xbc]));
});

describe.each([
  ['phone', newSealer],
  [
    'browser',
    () => {
      // Made once for each sealer, so sealing and opening get the same key.
      const key = crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
      return createWebSealer(() => key);
    },
  ],
])('on a %s', (_, create) => {
  it('opens what it sealed, in the same context only', async () => {
    const sealer = create();
    const sealed = await sealer.seal('Two eggs 🥚', 'cart');
    expect(sealed.startsWith(sealer.prefix)).toBe(true);
    expect(sealed).not.toContain('eggs');
    expect(await sealer.open(sealed, 'cart')).toBe('Two eggs 🥚');

    // Swaps one character for a different one and keeps the length, so the failure comes from the
    // changed content.
    const altered = sealed.slice(0, -8) + (sealed.at(-8) === 'A' ? 'B' : 'A') + sealed.slice(-7);
    await expect(sealer.open(sealed, 'orders')).rejects.toThrow(UnreadableTextError);
    await expect(sealer.open(altered, 'cart')).rejects.toThrow(UnreadableTextError);
    await expect(sealer.open(`${sealer.prefix}?`, 'cart')).rejects.toThrow(UnreadableTextError);
  });
});

it('makes one key for this phone, and reads it again after a reset', async () => {
  const sealer = newSealer();
  // Both calls begin before a key exists; without the shared load, each would make its own and one
  // text could not be opened later.
  const [first] = await Promise.all([sealer.seal('rice', 'a'), sealer.seal('beans', 'b')]);
  expect(cipher.generateKey).toHaveBeenCalledTimes(1);
  expect(answers.secureItems.get('offline_key')).toEqual({
    value: expect.stringMatching(/^[0-9a-f]{64}$/),
    accessibility: 'afterFirstUnlock',
  });
  expect(await newSealer().open(first, 'a')).toBe('rice');

  sealer.reset();
  expect(await sealer.open(first, 'a')).toBe('rice');
  expect(cipher.generateKey).toHaveBeenCalledTimes(1);
});

it('waits for a secure store that does not answer instead of making another key', async () => {
  const sealed = await newSealer().seal('rice', 'a');
  const sealer = newSealer();
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('Locked'));
  // The error is caught as a value so that its type can be checked too: callers may try again
  // after this one, but not after an `UnreadableTextError`.
  const refusal = await sealer.open(sealed, 'a').catch((error) => error);
  expect(refusal).toEqual(new Error('Locked'));
  expect(refusal).not.toBeInstanceOf(UnreadableTextError);
  // The failed load was forgotten, so the same sealer asks the store again.
  expect(await sealer.open(sealed, 'a')).toBe('rice');
});

it('uses no key that it could not keep', async () => {
  const sealer = newSealer();
  jest.mocked(secureStore.set).mockRejectedValueOnce(new Error('Full'));
  await expect(sealer.seal('rice', 'a')).rejects.toThrow('Full');
  // The first key was made but not stored, and is dropped. Had it stayed in memory, this text
  // would be lost at the next start.
  expect(await newSealer().open(await sealer.seal('rice', 'a'), 'a')).toBe('rice');
});

it('sets a broken key aside and makes a new one', async () => {
  // Not 64 hex digits, so it is copied to the `.unreadable` name before a new key takes its place.
  await secureStore.set('offline_key', 'not a key', 'afterFirstUnlock');
  const sealed = await newSealer().seal('rice', 'a');
  expect(await newSealer().open(sealed, 'a')).toBe('rice');
  expect(answers.secureItems.get('offline_key.unreadable')?.value).toBe('not a key');
});
