import { cipher, secureStore } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { NetworkUnavailableError, RequestTimeoutError } from '../../network/networkErrors';
import { networkStatus, setOnline } from '../../network/networkMonitor';
import { troubledStorage } from '../../testing/troubledStorage';
import { createNativeOfflineSealer } from '../sealer/createNativeOfflineSealer';
import { configureOfflineStorage, getOfflineStorage, scopedKey } from '../storage/offlineStorage';
import { cachedGet } from './cachedGet';
import { cachedRead } from './cachedRead';
import { forgetCopies } from './forgetCopies';
import { isOfflineCacheablePath } from './isOfflineCacheablePath';
import { readCache, writeCache } from './readCache';

const noNetwork = async () => {
  setOnline(false);
  throw new NetworkUnavailableError();
};
const SESSION_CHANGED = 'Session changed during request. Open the screen again.';

let account: string | null;
let device: ReturnType<typeof troubledStorage>;

const signOver = () => {
  account = 'xyz';
};

/** Configures the storage as the customer's shop does. */
function configure() {
  const sealer = createNativeOfflineSealer('offline_key', secureStore, cipher);
  const { storage } = device;
  configureOfflineStorage({ storage, app: 'consumer', scope: () => account, exactAccountScope: true, sealer });
}

beforeEach(() => {
  resetDevice();
  setOnline(true);
  account = 'abc';
  device = troubledStorage();
  configure();
});

it.each([
  ['/consumer/cart', true],
  ['/consumer/health/tips', true],
  ['/merchants/wholesale/wholesalers-guide', true],
  ['/merchants/wholesale/purchase-orders/7', true],
  ['/health', false],
  ['/consumer/auth/me', false],
  ['/orders/7/tracking', false],
  ['/consumer/files/7', false],
  ['/merchants/wholesale/compare?ids=1', false],
  ['/merchants/wholesale/purchase-orders/7/quote', false],
  ['/pudo-partners/nodes/stations/7/assisted-orders', false],
])('%s may be kept: %s', async (path, mayKeep) => {
  expect(isOfflineCacheablePath(path)).toBe(mayKeep);
  await cachedGet(path, async () => 'answer');
  await (mayKeep
    ? expect(cachedGet(path, noNetwork)).resolves.toBe('answer')
    : expect(cachedGet(path, noNetwork)).rejects.toThrow(NetworkUnavailableError));
});

describe.each([
  ['cachedGet', cachedGet],
  ['cachedRead', cachedRead],
])('%s', (_, read) => {
  it('gives the kept answer only for want of a network', async () => {
    expect(await read('/cart', async () => ({ lines: 2 }))).toEqual({ lines: 2 });
    const cutOff = new NetworkUnavailableError();
    for (const failure of [cutOff, new RequestTimeoutError(false), new Error('Not found')]) {
      await expect(read('/cart', () => Promise.reject(failure))).rejects.toBe(failure);
    }
    expect(await read('/cart', noNetwork)).toEqual({ lines: 2 });
    expect(networkStatus().servedFromCacheAt).toBeGreaterThan(Date.now() - 60_000);
    await expect(read('/orders', noNetwork)).rejects.toThrow(NetworkUnavailableError);
  });

  it('keeps nothing while nobody is signed in', async () => {
    account = null;
    expect(await read('/cart', async () => 'answer')).toBe('answer');
    expect(await device.memory.getAllKeys()).toEqual([]);
    await expect(read('/cart', noNetwork)).rejects.toThrow(NetworkUnavailableError);
  });

  it('answers though the copy can neither be written nor read', async () => {
    await read('/cart', async () => 'answer');
    const fail = () => {
      throw new Error('Busy');
    };
    device.planTrouble(0, 'before', fail);
    expect(await read('/cart', async () => 'newer')).toBe('newer');
    device.planTrouble(0, 'before', fail);
    await expect(read('/cart', noNetwork)).rejects.toThrow(NetworkUnavailableError);
  });

  it.each([
    ['another account signs in', signOver],
    ['the storage is configured anew', () => configure()],
  ])('gives nothing to anybody else when %s', async (_change, change) => {
    const answer = async () => 'answer';
    const changed = async () => {
      change();
      return 'answer';
    };
    await expect(read('/cart', changed)).rejects.toThrow(SESSION_CHANGED);

    account = 'abc';
    device.planTrouble(0, 'after', change);
    await expect(read('/cart', answer)).rejects.toThrow(SESSION_CHANGED);
    account = 'abc';
    device.planTrouble(0, 'after', change);
    await expect(read('/cart', noNetwork)).rejects.toThrow(NetworkUnavailableError);
  });
});

it('keeps an answer up to its longest size', async () => {
  const fitting = 'x'.repeat(262_144 - JSON.stringify({ at: Date.now(), data: '' }).length);
  await cachedGet('/guide', async () => fitting);
  await cachedGet('/guide', async () => `${fitting}x`);
  expect(await cachedGet('/guide', noNetwork)).toBe(fitting);
});

it('refuses a kept answer that the caller does not accept', async () => {
  await cachedGet('/cart', async () => ({ version: 1 }));
  const isNew = (cart: { version: number }) => cart.version > 1;
  await expect(cachedGet('/cart', noNetwork, isNew)).rejects.toThrow(NetworkUnavailableError);
});

it('keeps the 200 paths used last', async () => {
  for (let path = 0; path < 200; path++) await cachedGet(`/products/${path}`, async () => path);
  await cachedGet('/products/0', noNetwork);
  await cachedGet('/products/200', async () => 200);
  await untilIndexed('get:/products/200');

  expect(await cachedGet('/products/0', noNetwork)).toBe(0);
  await expect(cachedGet('/products/1', noNetwork)).rejects.toThrow(NetworkUnavailableError);
  expect(await cachedGet('/products/2', noNetwork)).toBe(2);
});

async function untilIndexed(name: string) {
  const index = () => getOfflineStorage().getItem(scopedKey('cacheidx', 'gets'));
  while (!(await index())?.startsWith(`["${name}"`)) await new Promise((resolve) => setTimeout(resolve, 1));
}

it('reads and writes entries of their own', async () => {
  await writeCache('threads', ['Rice']);
  expect(await readCache('threads')).toEqual({ at: expect.any(Number), data: ['Rice'] });
  device.planTrouble(0, 'after', signOver);
  expect(await readCache('threads')).toBeNull();
  expect(await readCache('threads')).toBeNull();

  device.planTrouble(0, 'before', () => {
    throw new Error('Full');
  });
  await writeCache('threads', ['Beans']);
  expect(await readCache('threads')).toBeNull();
});

it('forgets all copies of the account, and what was asked for before', async () => {
  await cachedRead('threads', async () => 'Rice');
  await cachedGet('/consumer/saved-items', async () => 'Beans');
  await untilIndexed('get:/consumer/saved-items');
  let answer = (_: string) => undefined as unknown;
  const onItsWay = cachedGet('/consumer/missions', () => new Promise<string>((resolve) => (answer = resolve)));
  await forgetCopies();
  answer('A birthday');
  expect(await onItsWay).toBe('A birthday');
  expect(await device.memory.getAllKeys()).toEqual([]);
});
