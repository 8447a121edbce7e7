/*
 * Takes one queue through a failed load, a discard, an enqueue and a flush that overlaps a load.
 * The queue lives in the module and keeps its state between these steps, so their order matters.
 * What is stored is checked directly in memory, beside what the queue itself reports.
 */
import { setOnline } from '../../network/networkMonitor';
import { troubledStorage } from '../../testing/troubledStorage';
import { configureOfflineStorage } from '../storage/offlineStorage';
import {
  discardOfflineActionsWhere,
  enqueueOfflineAction,
  flushOfflineQueue,
  getOfflineQueue,
  loadOfflineQueue,
} from './offlineQueue';
import type { QueueableAction } from './queueableAction';
import { registerOfflineReplayHandler } from './replayHandlers';

/**
 * Must equal the key that the queue builds for the app `test` with a null scope, or the records
 * seeded below would not be found.
 */
const KEY = 'marevo_test_queue_anon_items';

// Nothing in this file binds the queue to a session.
test('an app without sign-in queues at once, and sends when it is asked to', async () => {
  const { storage, memory, planTrouble } = troubledStorage();
  configureOfflineStorage({ storage, app: 'test', scope: () => null });
  const old = {
    id: 'q1',
    action: { kind: 'MARK_READ', conversationId: 'c1' },
    queuedAt: 5,
    status: 'PENDING',
    error: null,
  };
  const unwanted = { ...old, id: 'q2', action: { kind: 'MARK_READ', conversationId: 'c0' } };
  await memory.setItem(KEY, JSON.stringify([old, unwanted, 'damaged']));
  const send = jest.fn(async () => undefined);
  registerOfflineReplayHandler('MARK_READ', send);
  setOnline(true);

  planTrouble(0, 'before', () => {
    throw new Error('Busy');
  });
  await expect(loadOfflineQueue()).rejects.toThrow('Busy');
  // The failed read must not be taken for an empty queue, which a later write would then store
  // over these records.
  expect(await memory.getItem(KEY)).toContain('damaged');

  // Actions that could not be read yet are not lost, and can still be discarded.
  const isUnwanted = (action: QueueableAction) => 'conversationId' in action && action.conversationId === 'c0';
  expect(await discardOfflineActionsWhere(isUnwanted)).toBe(1);
  // The damaged entry is gone too: reading yields no record for it, so the list written back holds
  // just `old`.
  expect(JSON.parse((await memory.getItem(KEY)) ?? '')).toEqual([old]);

  await enqueueOfflineAction({ kind: 'MARK_READ', conversationId: 'c2' });
  expect(JSON.parse((await memory.getItem(KEY)) ?? '')).toMatchObject([old, { action: { conversationId: 'c2' } }]);
  // Without a session, enqueueing only stores the action; sending waits for a flush.
  expect(send).not.toHaveBeenCalled();

  // Everything is sent while the device is still reading what was stored before.
  planTrouble(0, 'after', async () => {
    void flushOfflineQueue();
    // Gives the flush time to get ahead before the load goes on.
    await new Promise(setImmediate);
  });
  await loadOfflineQueue();
  await flushOfflineQueue();
  // One call each for `c1` and `c2`: the load that ends late doesn't bring back records that were
  // already sent.
  expect(send).toHaveBeenCalledTimes(2);
  expect([getOfflineQueue(), await memory.getItem(KEY)]).toEqual([[], '[]']);
});
