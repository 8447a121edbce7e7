import { errorMessage } from '../network/errorMessage';
import { SessionChangedError } from '../network/networkErrors';
import { inDoubt, isInDoubt } from './doubt';
import type { RecordWrite } from './RecordWrite';
import { ViewStore } from './ViewStore';
import { RecordNews, WriteRunner } from './WriteRunner';

interface RecordWorkView {
  /** The name of the write on its way. */
  running?: string;
  /** What became of the last one. */
  outcome?: { name: string; error?: string };
}

/**
 * What this phone writes to one record, one change at a time. It outlives the screens: whoever comes back finds what is on
 * its way, and what became of it.
 */
class RecordWork extends ViewStore<RecordWorkView> {
  private readonly runner = new WriteRunner();
  /** It ended while nobody looked. */
  private isUnseen = false;

  constructor() {
    super({});
  }

  /** For a tap. Answers whether the change is done; a tap while another change runs does nothing. */
  write = async <Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<boolean> => {
    if (this.view.running !== undefined) return false;
    const { name } = write;
    this.show({ running: name, outcome: undefined });
    try {
      const { answer, isRead } = await this.runner.run(write);
      this.end({ name });
      write.onDone?.(answer);
      // Done is done, also when the record can't be read afterwards.
      if (!isRead) await write.read().catch(() => undefined);
      return true;
    } catch (error) {
      // Read by whoever comes back for the same person, not by the one who is served now.
      const isLeftOpen = error instanceof SessionChangedError && this.runner.isUnclear(name);
      this.end({ name, error: textOf(isLeftOpen ? inDoubt() : error, write) });
      return false;
    } finally {
      this.show({ running: undefined });
    }
  };

  forgetOutcome = (): void => this.show({ outcome: undefined });

  /** Its user drops what they typed: the next words are about something else. */
  giveUp = (): void => {
    this.runner.giveUp();
    this.forgetOutcome();
  };

  /** The record was read again by itself. Where it shows what got no answer, nobody needs to be told of a failure. */
  noteRead = (now: unknown): void => {
    const { running, outcome } = this.view;
    if (running !== undefined) return;
    for (const { name, onDone } of this.runner.settle(now)) {
      if (outcome?.name === name) this.show({ outcome: { name } });
      const news = onDone?.();
      if (typeof news === 'string') this.show({ outcome: { name, error: news } });
    }
  };

  private end(outcome: RecordWorkView['outcome']): void {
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

type Words = Pick<RecordWrite<unknown, unknown>, 'messageOf' | 'failureText'>;

function textOf(error: unknown, { messageOf, failureText = 'Something went wrong' }: Words): string {
  const hasOwnWords = error instanceof RecordNews || isInDoubt(error);
  return messageOf && !hasOwnWords ? messageOf(error) : errorMessage(error, failureText);
}

const works = new Map<string, RecordWork>();

/** The key names the record, and whoever is signed in. */
export function recordWork(key: string): RecordWork {
  const work = works.get(key) ?? new RecordWork();
  works.set(key, work);
  return work;
}

/** For tests: nothing that an earlier one has sent is left open. */
export const forgetRecordWork = () => works.clear();
