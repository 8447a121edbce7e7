import { isOnline, subscribeNetwork } from '../../network/networkMonitor';
import { ActionQueue, type QueueSession } from './ActionQueue';
import { assertQueueable } from './assertQueueable';
import type { OfflineAction } from './offlineAction';
import type { QueueableAction } from './queueableAction';
import { afterRetry, carriesPin } from './queueRules';
import { Replay } from './Replay';
import type { AlsoWrite } from './storedQueue';

interface WriteOptions {
  /** Written in the same step as the queue: all or nothing, if the device can do that. */
  alsoWrite?: AlsoWrite;
}

// One queue for the whole process. An app without sign-in never binds it to a session.
let { queue, replay } = open(undefined);
let shown: readonly OfflineAction[] = [];
let followsNetwork = false;
const listeners = new Set<() => void>();

function open(session: QueueSession): { queue: ActionQueue; replay: Replay } {
  const opened: ActionQueue = new ActionQueue(session, () => {
    if (opened === queue) showChange();
  });
  return { queue: opened, replay: new Replay(opened) };
}

function showChange(): void {
  shown = queue.settled;
  for (const listener of [...listeners]) listener();
}

/**
 * Binds the queue to a session, or to none (null): then nothing can be queued. What was queued in another session stays
 * on the device for that account. The last caller wins.
 */
export function setOfflineQueueSession(session: string | null): void {
  if (session === queue.session) return;
  queue.isClosed = true;
  replay.stop();
  ({ queue, replay } = open(session));
  showChange();
}

/** Returns the same list until the queue changes. */
export const getOfflineQueue = () => shown;

/** Calls the listener after each change, until the returned function is called. */
export function subscribeOfflineQueue(listener: () => void): () => void {
  const call = () => listener();
  listeners.add(call);
  return () => void listeners.delete(call);
}

export const loadOfflineQueue = (): Promise<void> => queue.load();

/** Loads the queue and sends what waits in it, now and whenever the connection comes back. */
export async function startOfflineQueue(): Promise<void> {
  followNetwork();
  const started = replay;
  await queue.load();
  void started.run();
}

/**
 * Resolves once nothing more can be sent for now.
 * @public
 */
export const flushOfflineQueue = (): Promise<void> => replay.run();

/** Resolves once the action is kept on the device. */
export async function enqueueOfflineAction(
  action: QueueableAction,
  { alsoWrite = [] }: WriteOptions = {},
): Promise<OfflineAction> {
  const checked = assertQueueable(action);
  const sender = replay;
  const needsSignIn = queue.session !== undefined;
  const record = await queue.add(checked, alsoWrite);
  if (needsSignIn) void sender.run();
  return record;
}

export function retryOfflineAction(id: string): Promise<void> {
  void queue.change(afterRetry(queue.records, id));
  return replay.run();
}

export const discardOfflineAction = (id: string): Promise<void> =>
  queue.change(queue.records.filter((record) => record.id !== id));

/** Returns how many actions were removed. */
export const discardOfflineActionsWhere = (
  test: (action: QueueableAction) => boolean,
  { alsoWrite = [] }: WriteOptions = {},
): Promise<number> => queue.removeWhere(({ action }) => test(action), alsoWrite);

/**
 * Removes every action that carries a PIN.
 * @public
 */
export const clearOfflineSecrets = (): Promise<number> => discardOfflineActionsWhere(carriesPin);

/** @public */
export const purgeExpiredPinActions = (now?: number): Promise<number> => queue.dropExpiredPins(now);

/** @public */
export const lastOfflineRetryDelayMs = (): number | null => replay.lastDelayMs;

function followNetwork(): void {
  if (followsNetwork) return;
  followsNetwork = true;
  let wasOnline = isOnline();
  subscribeNetwork(() => {
    const isBack = isOnline() && !wasOnline;
    wasOnline = isOnline();
    if (isBack) void sendWaiting();
  });
}

async function sendWaiting(): Promise<void> {
  const sender = replay;
  await queue.loadOnce().catch(() => undefined);
  await sender.run();
}
