import { errorMessage } from '../network/errorMessage';
import { withoutDoubt } from './harmless';
import { isOutcomeOpen } from './isOutcomeOpen';
import { ViewStore } from './ViewStore';
import { withRecord } from './withRecord';

/** What a user is told whose change met a newer record. */
export const CHANGED_MEANWHILE = 'Changed meanwhile. Check and save again.';

/** A change of a record that other people change, too. It carries the version that the user saw. */
export interface RecordWrite<Seen, Answer> {
  /** Tells which button spins, and where a failure is shown. */
  name: string;
  send: () => Promise<Answer>;
  /** Reads the record again, and puts it on screen. */
  read: () => Promise<Seen>;
  /** Whether the record shows what was asked for. */
  isDone: (now: Seen) => boolean;
  /** Whether the record is still the one that the user decided on. */
  isAsSeen: (now: Seen) => boolean;
  /** Called once it is done, before the record is read again; without the answer where that was lost. */
  onDone?: (answer?: Answer) => void;
  changedText?: string;
  /** For a failure without words of its own. */
  failureText?: string;
  /** Puts a failure into words, in place of the usual ones. */
  messageOf?: (error: unknown) => string;
}

type Words = Pick<RecordWrite<unknown, unknown>, 'messageOf' | 'failureText'>;

interface RecordWorkView {
  /** The name of the write on its way. */
  running?: string;
  /** What became of the last one. */
  outcome?: { name: string; error?: string };
}

/**
 * What this phone writes to one record, one change at a time. It outlives the screens. The record is read after each
 * write: one whose answer was lost counts as done if the record shows it, and nothing is sent again without a new tap.
 */
class RecordWork extends ViewStore<RecordWorkView> {
  /** An earlier write that got no answer, and may still be done. */
  private unclear?: Pick<RecordWrite<unknown, unknown>, 'name' | 'isDone' | 'onDone'>;

  constructor() {
    super({});
  }

  /** For a tap. Answers whether the change is done; a tap while another change runs does nothing. */
  write = async <Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<boolean> => {
    if (this.view.running !== undefined) return false;
    const { name } = write;
    this.show({ running: name, outcome: undefined });
    try {
      const { answer, isRead } = await this.perform(write);
      this.show({ outcome: { name } });
      write.onDone?.(answer);
      // Done is done, also when the record can't be read afterwards.
      if (!isRead) await write.read().catch(() => undefined);
      return true;
    } catch (error) {
      this.show({ outcome: { name, error: textOf(error, write) } });
      return false;
    } finally {
      this.show({ running: undefined });
    }
  };

  forgetOutcome = (): void => this.show({ outcome: undefined });

  /** The record was read again by itself. Where it shows what got no answer, nobody needs to be told of a failure. */
  noteRead = (now: unknown): void => {
    const { running, outcome } = this.view;
    const { unclear } = this;
    if (running !== undefined || !outcome?.error || outcome.name !== unclear?.name || !unclear.isDone(now)) return;
    this.unclear = undefined;
    this.show({ outcome: { name: unclear.name } });
    unclear.onDone?.();
  };

  private async perform<Seen, Answer>(
    write: RecordWrite<Seen, Answer>,
  ): Promise<{ answer?: Answer; isRead?: boolean }> {
    if (this.unclear && (await this.isDoneNow(write))) return { isRead: true };
    try {
      return { answer: await withRecord(write.send()) };
    } catch (error) {
      const isOpen = isOutcomeOpen(error);
      // Only the reads of this record come back to it.
      if (isOpen) this.unclear = write as RecordWrite<unknown, unknown>;
      if (!isOpen && !isConflict(error)) {
        await write.read().catch(() => undefined);
        throw error;
      }
      const isDone = await this.isDoneNow(write).catch((failure) => {
        throw failure instanceof ChangedMeanwhile ? failure : error;
      });
      if (isDone) return { isRead: true };
      // The record was read and shows nothing of the write: it may be tried again.
      throw isOpen ? withoutDoubt(error) : error;
    }
  }

  /** Fails when the record is another than the user saw. */
  private async isDoneNow<Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<boolean> {
    const now = await write.read();
    const isDone = write.isDone(now);
    const isAsSeen = write.isAsSeen(now);
    if (isDone || !isAsSeen) this.unclear = undefined;
    if (!isDone && !isAsSeen) throw new ChangedMeanwhile(write.changedText ?? CHANGED_MEANWHILE);
    return isDone;
  }

  protected override onHidden(): void {
    // A screen that is drawn anew for the changed record still tells what became of the change.
    setTimeout(() => {
      if (!this.isShown() && this.view.running === undefined) this.forgetOutcome();
    });
  }
}

class ChangedMeanwhile extends Error {}

function textOf(error: unknown, { messageOf, failureText = 'Something went wrong' }: Words): string {
  return messageOf && !(error instanceof ChangedMeanwhile) ? messageOf(error) : errorMessage(error, failureText);
}

const isConflict = (error: unknown) =>
  error instanceof Error && 'status' in error && [409, 412].includes(Number(error.status));

const works = new Map<string, RecordWork>();

/** The key names the record, and whoever is signed in. */
export function recordWork(key: string): RecordWork {
  const work = works.get(key) ?? new RecordWork();
  works.set(key, work);
  return work;
}
