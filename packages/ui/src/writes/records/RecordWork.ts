import { errorMessage } from '../../network/errorMessage';
import { isLeftBehind } from '../../network/networkErrors';
import { isOnline } from '../../network/networkMonitor';
import { inDoubt, isInDoubt, withoutDoubt } from '../answers/doubt';
import type { SentForm, SentWork } from '../forms/SentForm';
import { perRun } from '../perRun';
import { ViewStore } from '../ViewStore';
import { FIRST_TRY_ARRIVED, type RecordWrite } from './RecordWrite';
import { RecordNews, WriteRunner } from './WriteRunner';

interface RecordWorkView {
  /** The name of the write on its way. */
  running?: string;
  /** What became of the last write. */
  outcome?: Outcome;
}

interface Outcome {
  name: string;
  error?: string;
  /** If `error` says that the write may have gone through: the text to show once a read shows that it has not. */
  ifMissing?: string;
  /** A later read has shown that the write has not arrived. */
  isMissing?: boolean;
}

/**
 * What this phone writes to one record, one change at a time. It outlives the screens: a user who comes back finds what
 * is on its way, and what became of it.
 */
class RecordWork extends ViewStore<RecordWorkView> {
  private readonly runner = new WriteRunner();
  /** The write that was tapped last. It goes on even if an earlier try turns out to have arrived. */
  private newest?: unknown;
  /** The last write ended while its page was closed: the user has yet to see what became of it. */
  private isUnseen = false;
  /** The time of the newest reading so far. A screen that comes back may show an older one, which tells nothing new. */
  private seenAt = -1;

  constructor() {
    super({});
  }

  /**
   * Sends a change at a tap. While another one runs, a tap does nothing. Returns whether the change is done and the
   * user may be led on: not if they have typed something since, or cleared the form.
   */
  write = async <Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<boolean> => {
    if (this.view.running !== undefined) return false;
    const { name, form } = write;
    let isGivenUp = false;
    /** If the user clears the form, what they are told of this write goes, too. */
    const onGiveUp = () => {
      isGivenUp = true;
      if (this.view.outcome?.name === name) this.forgetOutcome();
    };
    this.newest = write;
    this.show({ running: name, outcome: undefined });
    try {
      const { isRead, hasNewWords } = await this.runner.run({
        ...write,
        form: form && watched(form, onGiveUp, this.workOf(name)),
        onDone: (answer) => this.tellDone(write, answer),
      });
      if (hasNewWords) this.end({ name, error: FIRST_TRY_ARRIVED });
      // The write is done, even if the record can't be read afterwards.
      if (!isRead) await write.read().catch(() => undefined);
      return !hasNewWords && !isGivenUp;
    } catch (error) {
      // Somebody else is served by now. The user is told when they come back, and only of a write that may have
      // arrived.
      const isLeft = isLeftBehind(error);
      const isTold = !isLeft || this.runner.isUnclear(name);
      if (!isGivenUp && isTold) this.end(failed(isLeft ? inDoubt() : error, write));
      return false;
    } finally {
      this.show({ running: undefined });
    }
  };

  forgetOutcome = (): void => this.show({ outcome: undefined });

  /** The user leaves a failure as it is: they are told of it again when they come back. */
  keepOutcome = (): void => {
    this.isUnseen = true;
  };

  /** For the form of a write. The write is unfinished as long as the page says why it has failed. */
  private workOf = (name: string): SentWork => ({
    isUnfinished: () => this.view.running === name || this.runner.isUnclear(name) || this.view.outcome?.name === name,
    mayHaveArrived: () => this.view.running === name || this.runner.mayHaveArrived(name),
  });

  /** Nobody knows what became of some write, even if a later one is done or was refused. */
  isUnclear = (): boolean => this.runner.isUnclear();

  /** A write of this name got no answer, and nobody knows whether it is done. */
  mayHaveArrived = (name: string): boolean => this.runner.mayHaveArrived(name);

  /** A write is on its way, or got no clear answer. */
  hasUnfinishedWrite = (): boolean => this.view.running !== undefined || this.runner.isUnclear();

  /**
   * The record was read without a tap. If it shows a write that got no answer, the user is no longer told of a failure;
   * if it plainly does not, they are no longer left in doubt. `readAt` tells one reading from the next.
   */
  noteRead = (now: unknown, readAt?: number): void => {
    // An older reading tells nothing new, unless the last one lies in the future: then the phone's clock was put back.
    if (readAt !== undefined && readAt <= this.seenAt && this.seenAt <= Date.now()) return;
    this.seenAt = readAt ?? this.seenAt;
    // This reading may be older than the write on its way.
    if (this.view.running !== undefined) return;
    for (const { name, state } of this.runner.settle(now)) {
      const { outcome } = this.view;
      if (state === 'left') this.show({ outcome: { name, error: FIRST_TRY_ARRIVED } });
      // Without a connection, `now` is a copy on the phone: it says nothing of what was just written.
      if (state === 'missing' && outcome?.name === name && outcome.ifMissing && isOnline())
        this.show({ outcome: { name, error: outcome.ifMissing, isMissing: true } });
    }
  };

  private tellDone<Seen, Answer>(write: RecordWrite<Seen, Answer>, answer?: Answer): void {
    const { name, onDone } = write;
    const isRunning = this.view.running !== undefined;
    if (isRunning && write === this.newest) this.end({ name });
    else if (this.view.outcome?.name === name) this.show({ outcome: { name } });
    onDone?.(answer);
  }

  private end(outcome: Outcome): void {
    this.isUnseen = !this.isShown();
    this.show({ outcome });
  }

  protected override onShown(): void {
    this.isUnseen = false;
  }

  protected override onHidden(): void {
    // Waits, since a screen that is only drawn anew for the changed record must still tell what became of the change.
    setTimeout(() => {
      const { running, outcome } = this.view;
      const isKept = this.isUnseen || (outcome && this.runner.isUnclear(outcome.name));
      if (!this.isShown() && running === undefined && !isKept) this.forgetOutcome();
    });
  }
}

const watched = (form: SentForm, alsoOnGiveUp: () => void, work: SentWork): SentForm => ({
  note: (onGiveUp) =>
    form.note(() => {
      onGiveUp();
      alsoOnGiveUp();
    }, work),
});

type Words = Pick<RecordWrite<unknown, unknown>, 'name' | 'messageOf' | 'failureText'>;

function failed(error: unknown, write: Words): Outcome {
  const ifMissing = isInDoubt(error) ? textOf(withoutDoubt(error), write) : undefined;
  return { name: write.name, error: textOf(error, write), ifMissing };
}

function textOf(error: unknown, { messageOf, failureText = 'Something went wrong' }: Words): string {
  const hasOwnWords = error instanceof RecordNews || isInDoubt(error);
  return messageOf && !hasOwnWords ? messageOf(error) : errorMessage(error, failureText);
}

const works = new Map<string, RecordWork>();

/** The key names the record and the user who is signed in. */
export const recordWork = perRun(() => new RecordWork(), works);

/** For tests: nothing that an earlier one has sent is left open. */
export const forgetRecordWork = () => works.clear();
