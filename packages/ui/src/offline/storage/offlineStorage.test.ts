import { cipher, secureStore } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { troubledStorage } from '../../testing/troubledStorage';
import { createNativeOfflineSealer } from '../sealer/createNativeOfflineSealer';
import { exactOfflineAccountKey } from './accountKey';
import {
  configureOfflineStorage,
  getOfflineStorage,
  migrateOfflineStorageToEncrypted,
  offlineEncryptionStatus,
  scopedKey,
} from './offlineStorage';

beforeEach(resetDevice);

const newSealer = () => createNativeOfflineSealer('offline_key', secureStore, cipher);

function configure(options: Partial<Parameters<typeof configureOfflineStorage>[0]> = {}) {
  const device = troubledStorage();
  configureOfflineStorage({ storage: device.storage, app: 'consumer', scope: () => 'abc', ...options });
  return device;
}

it('works in memory until it is configured', async () => {
  expect(scopedKey('queue', 'items')).toBe('marevo_queue_anon_items');
  await getOfflineStorage().setItem('a', 'rice');
  expect(await getOfflineStorage().getItem('a')).toBe('rice');
  expect(offlineEncryptionStatus()).toBe('PLAINTEXT_NO_KEY');
});

it.each([
  ['a hash of the account', 'abc', false, 'marevo_consumer_queue_3772q3_items'],
  ['the account written out', 'abc', true, 'marevo_consumer_queue_v2-006100620063_items'],
  ['no account', null, true, 'marevo_consumer_queue_anon_items'],
  ['an empty account', '', true, 'marevo_consumer_queue_anon_items'],
])('puts %s into keys', (_, account, exactAccountScope, key) => {
  configure({ scope: () => account, exactAccountScope });
  expect(scopedKey('queue', 'items')).toBe(key);
  expect(exactOfflineAccountKey('ü🍵')).toBe('v2-00fcd83cdf75');
});

describe('sealed', () => {
  const KEY = 'marevo_consumer_queue_x_items';

  it('keeps no plain text on the device, and writes in the order of the calls', async () => {
    const { memory } = configure({ sealer: newSealer(), exactAccountScope: true });
    const storage = getOfflineStorage();
    jest.mocked(cipher.seal).mockImplementationOnce(async (...args) => {
      await new Promise((resolve) => setTimeout(resolve, 20));
      return cipher.seal(...args);
    });
    const writes = [
      storage.setItem(KEY, 'first'),
      storage.setMany?.([
        [KEY, 'second'],
        ['other', 'plain'],
      ]),
    ];
    expect(await storage.getItem(KEY)).toBe('second');
    await Promise.all(writes);
    expect(await memory.getItem(KEY)).toMatch(/^enc2:/);
    expect(await memory.getItem('other')).toBe('plain');
  });

  it.each([
    [
      'sealed with a lost key',
      true,
      async () => `enc2:${await cipher.seal(await cipher.generateKey(), new Uint8Array(9), new Uint8Array())}`,
      null,
    ],
    ['moved here from another key', true, () => newSealer().seal('beans', 'elsewhere'), null],
    ['plain, where all must be sealed', true, async () => 'beans', null],
    ['plain, from an earlier version', false, async () => 'beans', 'beans'],
  ])('reads a value %s', async (_, exactAccountScope, write, read) => {
    const { memory } = configure({ sealer: newSealer(), exactAccountScope });
    const text = await write();
    await memory.setItem(KEY, text);
    expect(await getOfflineStorage().getItem(KEY)).toBe(read);

    const isUnreadable = text.startsWith('enc2:');
    expect(await memory.getItem(`${KEY}:unreadable`)).toBe(isUnreadable ? text : null);
    await getOfflineStorage().setItem(KEY, 'new');
    expect(await getOfflineStorage().getItem(KEY)).toBe('new');
  });

  it('sets nothing aside while the phone does not answer', async () => {
    const device = configure({ sealer: newSealer(), exactAccountScope: true });
    await getOfflineStorage().setItem(KEY, 'rice');
    const storage = device.storage;
    configureOfflineStorage({ storage, app: 'consumer', scope: () => 'abc', sealer: newSealer() });

    jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('Locked'));
    await expect(getOfflineStorage().getItem(KEY)).rejects.toThrow('Locked');
    device.planTrouble(0, 'before', () => {
      throw new Error('Busy');
    });
    await expect(getOfflineStorage().getItem(KEY)).rejects.toThrow('Busy');
    expect(await getOfflineStorage().getItem(KEY)).toBe('rice');
  });
});

it.each([{ exactAccountScope: true }, { requireEncryptedStorage: true }])(
  'keeps no account data in plain text: %j',
  async (options) => {
    const { memory } = configure(options);
    const storage = getOfflineStorage();
    const message = 'Saved messages need secure storage on this device.';
    await expect(storage.setItem('marevo_consumer_a', 'rice')).rejects.toThrow(message);
    await expect(
      storage.setMany?.([
        ['theme', 'dark'],
        ['marevo_consumer_a', 'rice'],
      ]),
    ).rejects.toThrow(message);
    await memory.setItem('marevo_consumer_a', 'rice');
    expect(await storage.getItem('marevo_consumer_a')).toBeNull();
    await storage.setItem('theme', 'dark');
    expect(await storage.getItem('theme')).toBe('dark');
  },
);

describe('the migration', () => {
  it('seals what is plain, and counts what it could not seal', async () => {
    const { memory } = configure({ sealer: newSealer() });
    await getOfflineStorage().setItem('marevo_consumer_new', 'sealed already');
    await memory.setItem('marevo_consumer_a', 'rice');
    await memory.setItem('marevo_consumer_b', 'beans');
    await memory.setItem('marevo_merchants_a', 'not ours');

    jest.mocked(cipher.seal).mockRejectedValueOnce(new Error('Busy'));
    expect(await migrateOfflineStorageToEncrypted()).toEqual({ migrated: 1, remaining: 1 });
    expect(offlineEncryptionStatus()).toBe('PLAINTEXT_MIGRATION_PENDING');
    expect(await migrateOfflineStorageToEncrypted()).toEqual({ migrated: 1, remaining: 0 });
    expect(offlineEncryptionStatus()).toBe('ENCRYPTED');
    expect(await memory.getItem('marevo_consumer_a')).toMatch(/^enc2:/);
    expect(await memory.getItem('marevo_merchants_a')).toBe('not ours');
    expect(await getOfflineStorage().getItem('marevo_consumer_a')).toBe('rice');
  });

  it('says nothing about a storage configured after it', async () => {
    configure({ sealer: newSealer() });
    const migration = migrateOfflineStorageToEncrypted();
    configure();
    await migration;
    expect(offlineEncryptionStatus()).toMatch(/^PLAINTEXT_NO/);
  });
});
