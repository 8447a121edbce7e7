import { errorMessage } from '../network/errorMessage';
import { isLeftBehind } from '../network/networkErrors';
import { isOnline } from '../network/networkMonitor';
import { inDoubt, isInDoubt, withoutDoubt } from './doubt';
import { perRun } from './perRun';
import { FIRST_TRY_ARRIVED, type RecordWrite } from './RecordWrite';
import type { SentForm, SentWork } from './SentForm';
import { ViewStore } from './ViewStore';
import { RecordNews, WriteRunner } from './WriteRunner';

interface RecordWorkView {
  /** The name of the write on its way. */
  running?: string;
  /** What became of the last one. */
  outcome?: Outcome;
}

interface Outcome {
  name: string;
  error?: string;
  /** Where `error` tells of a doubt: what to say once a read shows that nothing has arrived. */
  ifMissing?: string;
  /** A later read has shown that it has not arrived. */
  isMissing?: boolean;
}

/**
 * What this phone writes to one record, one change at a time. It outlives the screens: whoever comes back finds what is on
 * its way, and what became of it.
 */
class RecordWork extends ViewStore<RecordWorkView> {
  private readonly runner = new WriteRunner();
  /** What was tapped last. An earlier try that turns out to have arrived ends nothing of it. */
  private newest?: unknown;
  /** It ended while nobody looked. */
  private isUnseen = false;
  /** The newest reading so far: an older one tells nothing new, also when its screen comes back. */
  private seenAt = -1;

  constructor() {
    super({});
  }

  /**
   * For a tap. Answers whether the change is done, and its user may be led on: nothing else was typed, and the form not
   * cleared. A tap while another change runs does nothing.
   */
  write = async <Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<boolean> => {
    if (this.view.running !== undefined) return false;
    const { name, form } = write;
    let isGivenUp = false;
    /** A form that is cleared takes along what is said of it. */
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
      // Done is done, also when the record can't be read afterwards.
      if (!isRead) await write.read().catch(() => undefined);
      return !hasNewWords && !isGivenUp;
    } catch (error) {
      // Read by whoever comes back for the same person, not by the one who is served now. What was not sent is over.
      const isLeft = isLeftBehind(error);
      const isTold = !isLeft || this.runner.isUnclear(name);
      if (!isGivenUp && isTold) this.end(failed(isLeft ? inDoubt() : error, write));
      return false;
    } finally {
      this.show({ running: undefined });
    }
  };

  forgetOutcome = (): void => this.show({ outcome: undefined });

  /** For who has only looked at a failure as they leave: it is told again. */
  keepOutcome = (): void => {
    this.isUnseen = true;
  };

  /** For the form of a write. It is unfinished also while it is said why it has failed. */
  private workOf = (name: string): SentWork => ({
    isUnfinished: () => this.view.running === name || this.runner.isUnclear(name) || this.view.outcome?.name === name,
    mayHaveArrived: () => this.view.running === name || this.runner.mayHaveArrived(name),
  });

  /** Nobody knows what became of a write, whatever was said since. */
  isUnclear = (): boolean => this.runner.isUnclear();

  /** A write is on its way, or got no clear answer. */
  hasUnfinishedWrite = (): boolean => this.view.running !== undefined || this.runner.isUnclear();

  /**
   * The record was read again by itself. Where it shows what got no answer, nobody needs to be told of a failure; where it
   * plainly does not, nobody is left in doubt. `readAt` tells one reading from the next.
   */
  noteRead = (now: unknown, readAt?: number): void => {
    // Once the phone's clock was put back, its times tell nothing.
    if (readAt !== undefined && readAt <= this.seenAt && this.seenAt <= Date.now()) return;
    this.seenAt = readAt ?? this.seenAt;
    // It may be older than the write.
    if (this.view.running !== undefined) return;
    for (const { name, state } of this.runner.settle(now)) {
      const { outcome } = this.view;
      if (state === 'left') this.show({ outcome: { name, error: FIRST_TRY_ARRIVED } });
      // A copy kept on the phone says nothing of what was just written.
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
    // A screen that is drawn anew for the changed record still tells what became of the change.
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

/** The key names the record, and whoever is signed in. */
export const recordWork = perRun(() => new RecordWork(), works);

/** For tests: nothing that an earlier one has sent is left open. */
export const forgetRecordWork = () => works.clear();
