import { NetworkUnavailableError } from '../../network/networkErrors';
import { setOnline } from '../../network/networkMonitor';
import { troubledStorage } from '../../testing/troubledStorage';
import { configureOfflineStorage, scopedKey } from '../storage/offlineStorage';
import { enableOfflineKinds } from './offlineKinds';
import {
  clearOfflineSecrets,
  discardOfflineAction,
  discardOfflineActionsWhere,
  enqueueOfflineAction,
  flushOfflineQueue,
  getOfflineQueue,
  lastOfflineRetryDelayMs,
  loadOfflineQueue,
  retryOfflineAction,
  setOfflineQueueSession,
  startOfflineQueue,
} from './offlineQueue';
import type { QueueableAction } from './queueableAction';
import { registerOfflineReplayHandler } from './replayHandlers';

const draft = (text: string): QueueableAction => ({ kind: 'SEND_CHAT_DRAFT', draftId: text, text, context: null });
const nameOf = (action: QueueableAction) => ('text' in action ? action.text : action.kind);
const queued = () => getOfflineQueue().map(({ action, status }) => `${nameOf(action)} ${status}`);

let device: ReturnType<typeof troubledStorage>;
let account: string | null;

function signIn(next: string | null) {
  account = next;
  setOfflineQueueSession(next);
}

/** What the next start of the app would find. */
async function stored(): Promise<string[]> {
  const records: { action: QueueableAction }[] = JSON.parse(
    (await device.memory.getItem(scopedKey('queue', 'items'))) ?? '[]',
  );
  return records.map(({ action }) => nameOf(action));
}

const send = jest.fn<Promise<unknown>, [action: QueueableAction, options: { operationId: string }]>();
const sent = () => send.mock.calls.map(([action]) => nameOf(action));

beforeEach(async () => {
  jest.useFakeTimers();
  send.mockReset().mockResolvedValue(undefined);
  registerOfflineReplayHandler('SEND_CHAT_DRAFT', send);
  device = troubledStorage();
  configureOfflineStorage({ storage: device.storage, app: 'test', scope: () => account });
  signIn(null);
  signIn('grace');
  setOnline(false);
  await startOfflineQueue();
});

describe('sending', () => {
  it('sends each action once, in order, when the connection is back', async () => {
    const first = await enqueueOfflineAction(draft('rice'));
    await enqueueOfflineAction(draft('beans'));
    await flushOfflineQueue();
    expect(sent()).toEqual([]);
    expect(await stored()).toEqual(['rice', 'beans']);

    setOnline(true);
    setOnline(false);
    setOnline(true);
    await jest.advanceTimersByTimeAsync(600_000);
    expect(sent()).toEqual(['rice', 'beans']);
    expect(send.mock.calls[0]?.[1]).toEqual({ operationId: first.id });
    expect([queued(), await stored()]).toEqual([[], []]);
  });

  it('waits longer after each network failure, and starts anew after a success', async () => {
    jest.spyOn(Math, 'random').mockReturnValue(0);
    setOnline(true);
    for (let failures = 0; failures < 3; failures++) send.mockRejectedValueOnce(new NetworkUnavailableError());
    await enqueueOfflineAction(draft('rice'));
    const delays: (number | null)[] = [];
    for (let failure = 0; failure < 3; failure++) {
      await jest.advanceTimersByTimeAsync(0);
      delays.push(lastOfflineRetryDelayMs());
      await jest.advanceTimersByTimeAsync(lastOfflineRetryDelayMs() ?? 0);
    }
    expect(delays).toEqual([2000, 4000, 8000]);
    expect(queued()).toEqual([]);

    send.mockRejectedValueOnce(new NetworkUnavailableError());
    await enqueueOfflineAction(draft('beans'));
    await jest.advanceTimersByTimeAsync(0);
    expect(lastOfflineRetryDelayMs()).toBe(2000);
    jest.mocked(Math.random).mockRestore();
  });

  it('shows what the server refused, and goes on with the next', async () => {
    setOnline(true);
    send.mockRejectedValueOnce(new Error('Chat closed'));
    const { id } = await enqueueOfflineAction(draft('rice'));
    await enqueueOfflineAction(draft('beans'));
    await flushOfflineQueue();
    expect(getOfflineQueue()).toMatchObject([{ id, status: 'FAILED', error: 'Chat closed' }]);

    await retryOfflineAction(id);
    expect(sent()).toEqual(['rice', 'beans', 'rice']);
    expect(queued()).toEqual([]);
  });

  it('looks at each record again before it goes out', async () => {
    await enqueueOfflineAction(draft('refused'));
    await enqueueOfflineAction(draft('slow'));
    const { id: discarded } = await enqueueOfflineAction(draft('discarded'));
    let answer: (() => void) | undefined;
    send.mockRejectedValueOnce(new Error('Chat closed'));
    send.mockImplementationOnce(() => new Promise<void>((resolve) => (answer = resolve)));
    setOnline(true);
    await jest.advanceTimersByTimeAsync(0);
    expect(sent()).toEqual(['refused', 'slow']);

    void discardOfflineAction(discarded);
    void retryOfflineAction(getOfflineQueue()[0]?.id ?? '');
    await enqueueOfflineAction(draft('new'));
    answer?.();
    await flushOfflineQueue();
    expect(sent()).toEqual(['refused', 'slow', 'refused', 'new']);
    expect(await stored()).toEqual([]);
  });
});

describe('another account', () => {
  it('neither sees nor loses what the first one queued', async () => {
    let answer: (() => void) | undefined;
    send.mockImplementationOnce(() => new Promise<void>((resolve) => (answer = resolve)));
    setOnline(true);
    await enqueueOfflineAction(draft('rice'));
    await jest.advanceTimersByTimeAsync(0);

    signIn('peter');
    send.mockRejectedValueOnce(new Error('Chat closed'));
    await enqueueOfflineAction(draft('beans'));
    await flushOfflineQueue();
    answer?.();
    await jest.advanceTimersByTimeAsync(0);
    expect(sent()).toEqual(['rice', 'beans']);
    expect([queued(), await stored()]).toEqual([['beans FAILED'], ['beans']]);

    signIn('grace');
    expect(await stored()).toEqual(['rice']);
    expect(queued()).toEqual([]);
    await loadOfflineQueue();
    expect(queued()).toEqual(['rice PENDING']);
  });

  it('must be signed in to queue anything', async () => {
    signIn(null);
    await expect(enqueueOfflineAction(draft('rice'))).rejects.toThrow('Sign in to save a message.');
    await expect(clearOfflineSecrets()).rejects.toThrow('Saved messages are not ready. Try again.');
    expect((await device.memory.getAllKeys()).length).toBe(0);
  });
});

// Each wait for the device can end in a failure, a lost answer or another account.
const fail = () => {
  throw new Error('Disk full');
};
const changeAccount = () => signIn('peter');
const CHANGED = 'Account changed. Open the chat again.';

describe.each([
  ['a failure', 'before', fail, 'Disk full', ['old']],
  ['a lost answer', 'after', fail, 'Disk full', ['old']],
  ['another account', 'before', changeAccount, CHANGED, ['old', 'old,new']],
  ['another account, later', 'after', changeAccount, CHANGED, ['old', 'old,new']],
] as const)('%s at any call of the device', (_, when, trouble, message, left) => {
  it('keeps an action whole or not at all, and loses nothing else', async () => {
    for (let at = 0, came = true; came; at++) {
      signIn(null);
      signIn('grace');
      const old = { id: 'q1', action: draft('old'), queuedAt: 0, status: 'PENDING', error: null };
      await device.memory.setItem(scopedKey('queue', 'items'), JSON.stringify([old]));

      device.planTrouble(at, when, trouble);
      const outcome = await enqueueOfflineAction(draft('new')).then(
        () => 'kept',
        (error: Error) => error.message,
      );
      came = device.endTrouble() !== null;
      expect(outcome).toBe(came ? message : 'kept');
      account = 'peter';
      expect(await stored()).toEqual([]);
      account = 'grace';
      expect(came ? left : ['old,new']).toContain((await stored()).join());
    }
  });
});

describe('reading', () => {
  it.each(['{"half', '{}', 'null'])('sets %s aside and starts empty', async (text) => {
    signIn('sarah');
    const key = scopedKey('queue', 'items');
    await device.memory.setItem(key, text);
    await enqueueOfflineAction(draft('rice'));
    expect(await stored()).toEqual(['rice']);
    expect(await device.memory.getItem(`${key}:unreadable`)).toBe(text);
  });

  it('leaves out damaged records, and PINs that are too old', async () => {
    enableOfflineKinds(['HANDOFF_VERIFY']);
    const now = Date.now();
    const handoff = {
      kind: 'HANDOFF_VERIFY',
      orderId: 'o',
      latitude: 0,
      longitude: 0,
      offlineCapturedAt: '2026-03-01T09:05:00Z',
    };
    const record = (id: unknown, queuedAt: number, action: object) => ({
      id,
      action,
      queuedAt,
      status: 'PENDING',
      error: null,
    });
    signIn('sarah');
    await device.memory.setItem(
      scopedKey('queue', 'items'),
      JSON.stringify([
        null,
        record(7, now, draft('without id')),
        record('q1', now, { ...draft('more fields'), priority: 1 }),
        record('q2', now - 43_200_001, { ...handoff, pin: '0417' }),
        record('q3', now - 43_200_000, { ...handoff, pin: '0418' }),
        record('q4', 0, draft('rice')),
      ]),
    );
    await loadOfflineQueue();
    expect(getOfflineQueue().map(({ id }) => id)).toEqual(['q3', 'q4']);
    expect(await clearOfflineSecrets()).toBe(1);
    expect(await stored()).toEqual(['rice']);
  });
});

test('what was discarded while the device was full does not come back', async () => {
  const { id } = await enqueueOfflineAction(draft('rice'));
  await flushOfflineQueue();
  device.planTrouble(0, 'before', fail);
  await discardOfflineAction(id);
  expect([queued(), await stored()]).toEqual([[], ['rice']]);
  device.endTrouble();
  setOnline(true);
  await flushOfflineQueue();
  expect([sent(), await stored()]).toEqual([[], []]);
});

test('further values are kept in the same step as the queue', async () => {
  await enqueueOfflineAction(draft('rice'), { alsoWrite: [['journal', 'moved']] });
  expect(await device.memory.getItem('journal')).toBe('moved');

  device.planTrouble(0, 'before', fail);
  const discard = discardOfflineActionsWhere(() => true, { alsoWrite: [['journal', 'cleared']] });
  await expect(discard).rejects.toThrow('Disk full');
  expect(await device.memory.getItem('journal')).toBe('moved');
  device.endTrouble();
});
