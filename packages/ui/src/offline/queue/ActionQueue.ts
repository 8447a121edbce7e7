import { SessionChangedError } from '../../network/networkErrors';
import { inTurn } from '../inTurn';
import { newOfflineAction, type OfflineAction } from './offlineAction';
import type { ActionKind, QueueableAction } from './queueableAction';
import { isExpired, nextToSend } from './queueRules';
import { type AlsoWrite, readQueue, writeQueue } from './storedQueue';

/** A session key; null while nobody is signed in; undefined in an app that needs no sign-in. */
export type QueueSession = string | null | undefined;

type Records = readonly OfflineAction[];

/**
 * The records of one session, in memory and on the device. When the account changes, the queue is closed and another
 * takes its place: what the closed queue was still waiting for can then neither show nor write anything.
 */
export class ActionQueue {
  records: Records = [];
  /** The records as the device has them. */
  private stored: Records = this.records;
  isClosed = false;
  private isLoaded = false;
  private loading: Promise<void> | undefined;
  private beingWritten: OfflineAction | undefined;

  constructor(
    readonly session: QueueSession,
    private readonly onChange: () => void,
  ) {}

  get isReady(): boolean {
    return this.isLoaded && !this.isClosed;
  }

  /** The records without the one that is being written, which may not fit on the device. */
  get settled(): Records {
    return this.records.filter((record) => record !== this.beingWritten);
  }

  next(canSend: (kind: ActionKind) => boolean): OfflineAction | undefined {
    return this.isClosed ? undefined : nextToSend(this.settled, canSend);
  }

  /**
   * Reads the stored records once. In an app without sign-in it reads them at each call, since the account may have
   * changed unnoticed.
   */
  async load(): Promise<void> {
    if (this.session === null || (this.isLoaded && this.session !== undefined)) return;
    this.loading ??= this.read().finally(() => {
      this.loading = undefined;
    });
    await this.loading;
  }

  async loadOnce(): Promise<void> {
    if (!this.isLoaded) await this.load();
  }

  /** Shows the records and keeps them. If the device can't write them now, `keepUp` does so later. */
  async change(records: Records): Promise<void> {
    this.show(records);
    await this.save().catch(ignore);
  }

  /**
   * Writes what the device could not take before. Otherwise the next start would bring back, and send, what was
   * discarded.
   */
  async keepUp(): Promise<void> {
    if (this.isReady && this.stored !== this.records) await this.save().catch(ignore);
  }

  add(action: QueueableAction, alsoWrite: AlsoWrite): Promise<OfflineAction> {
    return inTurn(this, async () => {
      if (this.session === null) throw new Error('Sign in to save a message.');
      this.requireOpen();
      await this.loadOnce();
      this.requireOpen();
      const record = newOfflineAction(action);
      await this.write(record, alsoWrite);
      this.requireOpen();
      this.onChange();
      return record;
    });
  }

  /** Returns how many records were removed. */
  async removeWhere(test: (record: OfflineAction) => boolean, alsoWrite: AlsoWrite = []): Promise<number> {
    // An app without sign-in may remove actions before it has loaded them, such as PINs of the last run.
    if (this.session === undefined) await this.loadOnce();
    const kept = this.records.filter((record) => !test(record));
    const removed = this.records.length - kept.length;
    this.show(kept);
    await this.save(alsoWrite);
    return removed;
  }

  async dropExpiredPins(now = Date.now()): Promise<number> {
    const expired = (record: OfflineAction) => isExpired(record, now);
    return this.records.some(expired) ? this.removeWhere(expired) : 0;
  }

  private show(records: Records): void {
    this.records = records;
    this.onChange();
  }

  /** Fails until the stored records have been read, since it would write over them. */
  private async save(alsoWrite: AlsoWrite = []): Promise<void> {
    if (!this.isReady) throw new Error('Saved messages are not ready. Try again.');
    const { records } = this;
    await writeQueue(records, alsoWrite);
    this.stored = records;
  }

  private async read(): Promise<void> {
    await this.keepUp();
    if (this.stored !== this.records) return;
    const before = this.records;
    const { records, hasLeftovers } = await readQueue();
    if (this.isClosed) return;
    // Something was sent or queued during the read, so these records are out of date.
    if (this.records !== before) return this.read();
    this.isLoaded = true;
    this.stored = records;
    this.show(records);
    if (hasLeftovers && this.session === undefined) await this.save();
    await this.dropExpiredPins().catch(ignore);
  }

  private async write(record: OfflineAction, alsoWrite: AlsoWrite): Promise<void> {
    const needsSignIn = this.session !== undefined;
    if (needsSignIn) this.beingWritten = record;
    this.show([...this.records, record]);
    try {
      await this.save(alsoWrite);
    } catch (error) {
      // Another change may have written this record meanwhile: remove it there, too, or it would be sent after the next
      // start.
      if (needsSignIn) await this.change(this.records.filter((other) => other !== record));
      throw error;
    } finally {
      this.beingWritten = undefined;
    }
  }

  private requireOpen(): void {
    if (this.isClosed) throw new SessionChangedError('Account changed. Open the chat again.');
  }
}

const ignore = () => undefined;
