import { isOnline } from '../../network/networkMonitor';
import type { ActionQueue } from './ActionQueue';
import type { OfflineAction } from './offlineAction';
import { offlineRetryScheduler } from './offlineRetryScheduler';
import { afterOutcome, failureOutcome, type ReplayOutcome } from './queueRules';
import { callHandler, hasHandler } from './replayHandlers';

/** Sends what waits in a queue, one record after another, and comes back later after a network failure. */
export class Replay {
  lastDelayMs: number | null = null;
  private pass: Promise<void> | undefined;
  private failures = 0;
  private timer: ReturnType<typeof offlineRetryScheduler.setTimer> | undefined;

  constructor(private readonly queue: ActionQueue) {}

  /** Sends what waits, or joins the pass that is under way. */
  run(): Promise<void> {
    if (!this.queue.isReady) return Promise.resolve();
    this.pass ??= this.sendAll();
    return this.pass;
  }

  stop(): void {
    if (this.timer !== undefined) offlineRetryScheduler.clearTimer(this.timer);
  }

  private async sendAll(): Promise<void> {
    try {
      await this.queue.dropExpiredPins().catch(() => undefined);
      // Each record is looked up right before it is sent: one that was discarded meanwhile is not sent, and one that
      // was queued or retried meanwhile is.
      for (;;) {
        await this.queue.keepUp();
        const record = this.next();
        if (!record) return;
        const outcome = await send(record);
        if (outcome.result === 'noConnection') return this.runLater();
        if (outcome.result === 'sent') this.failures = 0;
        await this.queue.change(afterOutcome(this.queue.records, record.id, outcome));
      }
    } finally {
      this.pass = undefined;
    }
  }

  private next(): OfflineAction | undefined {
    return isOnline() ? this.queue.next(hasHandler) : undefined;
  }

  private runLater(): void {
    if (this.timer !== undefined) return;
    this.lastDelayMs = offlineRetryScheduler.delayMs(this.failures);
    this.failures += 1;
    this.timer = offlineRetryScheduler.setTimer(() => {
      this.timer = undefined;
      void this.run();
    }, this.lastDelayMs);
  }
}

async function send({ id, action }: OfflineAction): Promise<ReplayOutcome> {
  try {
    await callHandler(action, id);
    return { result: 'sent' };
  } catch (error) {
    return failureOutcome(error);
  }
}
