import { healthProbe } from './healthProbe';
import {
  isOnline,
  markServedFromCache,
  networkStatus,
  setOnline,
  startNetworkMonitor,
  subscribeNetwork,
} from './networkMonitor';

beforeEach(() => {
  jest.useFakeTimers();
  setOnline(true);
});

test('the last probe alone runs, one interval after the device went offline, until it succeeds', async () => {
  const first = jest.fn(async () => undefined);
  const second = jest.fn().mockRejectedValueOnce(new Error('No answer')).mockResolvedValue('ok');
  setOnline(false);
  startNetworkMonitor(first);
  startNetworkMonitor(second);
  expect(second).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(15_000);
  expect([second.mock.calls.length, isOnline()]).toEqual([1, false]);
  await jest.advanceTimersByTimeAsync(15_000);
  expect([second.mock.calls.length, isOnline()]).toEqual([2, true]);

  await jest.advanceTimersByTimeAsync(60_000);
  expect(second).toHaveBeenCalledTimes(2);
  expect(first).not.toHaveBeenCalled();
});

test('a probe that hangs makes room for the next call', async () => {
  const sent = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => undefined));
  const failure = healthProbe(() => 'https://api.test')().catch((error: Error) => error.name);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await failure).toBe('RequestTimeoutError');
  expect(sent.mock.calls[0]?.[1]?.signal?.aborted).toBe(true);
});

test('each change gives a new snapshot and one notice, and going online forgets the kept answer', () => {
  const seen: unknown[] = [];
  const stop = subscribeNetwork(() => seen.push(networkStatus()));
  setOnline(true);
  setOnline(false);
  markServedFromCache(5);
  markServedFromCache(5);
  setOnline(true);
  stop();
  setOnline(false);
  expect(seen).toEqual([
    { online: false, servedFromCacheAt: null },
    { online: false, servedFromCacheAt: 5 },
    { online: false, servedFromCacheAt: 5 },
    { online: true, servedFromCacheAt: null },
  ]);
  expect(seen[1]).not.toBe(seen[2]);
});

test('a browser tells at the start and later whether it is online', () => {
  const events = new Map<string, () => void>();
  const browser = {
    navigator: { onLine: false },
    addEventListener: (event: string, listener: () => void) => events.set(event, listener),
  };
  const before = { navigator: globalThis.navigator, addEventListener: globalThis.addEventListener };
  Object.assign(globalThis, browser);
  jest.isolateModules(() => {
    const monitor = require('./networkMonitor') as typeof import('./networkMonitor');
    expect(monitor.isOnline()).toBe(false);
    monitor.startNetworkMonitor(async () => undefined);
    events.get('online')?.();
    expect(monitor.isOnline()).toBe(true);
    events.get('offline')?.();
    expect(monitor.isOnline()).toBe(false);
  });
  Object.assign(globalThis, before);
});
