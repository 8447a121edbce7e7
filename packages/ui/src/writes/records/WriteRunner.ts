import { NotSentError, SessionChangedError } from '../../network/networkErrors';
import { isOnline } from '../../network/networkMonitor';
import { inDoubt, isInDoubt, notShownYet, stillInDoubt, withoutDoubt } from '../answers/doubt';
import { isConflict } from '../answers/isConflict';
import { isDefiniteRefusal } from '../answers/isDefiniteRefusal';
import { isOutcomeUnclear } from '../answers/isOutcomeUnclear';
import type { SentWords } from '../forms/SentForm';
import { isSameContent } from '../isSameContent';
import { requestKey } from '../requestKey';
import { type Attempt, CHANGED_MEANWHILE, FIRST_TRY_ARRIVED, type RecordWrite } from './RecordWrite';
import { readAwaited } from './readAwaited';

/** What a read has shown that the user must know before anything else is sent. */
export class RecordNews extends Error {}

interface Result<Seen, Answer> {
  answer?: Answer;
  /** If there is no answer: the record that shows the write. */
  now?: Seen;
  /** The record was read after the write was done. */
  isRead?: boolean;
  /** Its form holds words that were typed since, and not sent. */
  hasNewWords?: boolean;
}

/** A tap: what it sends, and what its form held. */
interface Try<Seen, Answer> extends Attempt<Seen> {
  write: RecordWrite<Seen, Answer>;
  /** "cleared": its user has cleared the form since. What they type next is about something else. */
  words?: SentWords | 'cleared';
  /** It went out with a connection, and no read has shown since that it is not there. */
  mayHaveArrived?: boolean;
  /** After a second tap, its user was told once more that nobody knows: the next tap sends it again. */
  isToldTwice?: boolean;
}

/** What `lookAgain` tells of an earlier try. If the user may not see the record, there is no `now`. */
type Look<Seen> = { hasArrived: boolean; now: Seen } | { hasArrived: 'unknown'; now?: Seen };

/** What `settle` tells of a try without an answer. */
interface Found {
  name: string;
  /** "left": it is done, but its form holds words that were typed since. */
  state: 'done' | 'left' | 'missing';
}

/**
 * Sends the writes of one record, so that nothing is done twice, and nothing is taken for something else.
 *
 * **A lost answer:** somebody taps "Book", and no answer comes. The booking may be made, or not.
 * 1. The try is kept (`unclear`), and the record is read. If it shows the booking (`isDone`), all is well.
 * 2. If it shows none, the user may tap again. If it can't be read or can't tell, they are told that it may have gone
 *    through. Any later read that shows the booking still ends the try (`settle`).
 * 3. The next tap reads first. It sends only what is not there, under the same key, by which the server knows it again.
 *    If nobody can tell even now, the user is told so, and the tap after that sends.
 *
 * **Quick taps:** `RecordWork` and `useOneAction` take one at a time, and drop the others.
 *
 * **A late server,** whose reads are a moment behind: with `isAwaited`, the record is read until it shows the write, for up
 * to 5 s. The button stays shut meanwhile.
 */
export class WriteRunner {
  /** By the name of the write: the last try of which nobody knows what became. */
  private readonly unclear = new Map<string, Try<unknown, unknown>>();

  /** Whether nobody knows what became of a write: of this name, or any. */
  isUnclear = (name?: string): boolean => (name === undefined ? this.unclear.size > 0 : this.unclear.has(name));

  /** As `isUnclear`, but not once its user was told that it has not arrived, such as without a connection. */
  mayHaveArrived = (name: string): boolean => this.unclear.get(name)?.mayHaveArrived === true;

  /** Ends once it is done; fails with what the user should know. */
  async run<Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<Result<Seen, Answer>> {
    const tried = noted(write);
    const earlier = this.unclear.get(write.name) as Try<Seen, unknown> | undefined;
    if (!earlier) return this.send(tried);

    const isRepeat = isSameContent(earlier.write.sends, write.sends);
    if (earlier.words === 'cleared' && !isRepeat) {
      this.unclear.delete(write.name);
      return this.send(tried);
    }

    const { hasArrived, now } = await lookAgain(earlier, write);
    if (hasArrived === true) {
      if (isRepeat) return this.endAsShown(tried, now);
      this.endAsShown(earlier, now);
      if (write.isFinal) throw new RecordNews(FIRST_TRY_ARRIVED);
      // This one changes what the earlier one has made.
      tried.now = now;
      return this.send(tried);
    }
    if (hasArrived === false) this.requireAsSeen(write, now);
    if (hasArrived === 'unknown' && !earlier.isToldTwice && !write.isDecided) {
      earlier.isToldTwice = true;
      throw stillInDoubt();
    }

    // Say A and then B got no answer, and a read showed A before B went out: this one changes the record with A in it, too.
    tried.now = earlier.now;
    if (isRepeat) {
      tried.key = earlier.key;
      // Only the first of several tries knows what the record held before.
      tried.write = { ...write, isDone: earlier.write.isDone };
    }
    return this.send(tried, isRepeat);
  }

  /** The record was read without a tap. Returns what it shows of the tries without an answer. */
  settle(now: unknown): Found[] {
    return [...this.unclear.values()].flatMap((tried): Found[] => {
      const { name } = tried.write;
      const hasArrived = lookFor(tried, now);
      if (hasArrived === false) return [{ name, state: 'missing' }];
      if (hasArrived !== true) return [];
      return [{ name, state: this.endAsShown(tried, now).hasNewWords ? 'left' : 'done' }];
    });
  }

  /** `isRepeat`: an earlier try said the same, and nobody knows what became of it. */
  private async send<Seen, Answer>(tried: Try<Seen, Answer>, isRepeat = false): Promise<Result<Seen, Answer>> {
    const { write, key, now } = tried;
    if (write.prepare) await write.prepare();
    let answer: Answer | undefined;
    try {
      answer = (await write.send({ key, now })) ?? undefined;
    } catch (error) {
      // This one never left the phone. What is known of an earlier try stays as it is.
      if (error instanceof NotSentError) throw error;
      if (isOutcomeUnclear(error)) return this.afterNoAnswer(tried, error);
      return isRepeat ? this.afterRefusedRepeat(tried, error) : this.afterRefusal(write, error);
    }
    this.unclear.delete(write.name);
    if (write.isAwaited) await this.waitUntilShown(tried, write.isAwaited);
    return { answer, isRead: write.isAwaited !== undefined, ...finish(tried, answer) };
  }

  /** The work may have been done: the record tells, now or later. */
  private async afterNoAnswer<Seen, Answer>(tried: Try<Seen, Answer>, error: unknown): Promise<Result<Seen, Answer>> {
    const { write } = tried;
    tried.mayHaveArrived = this.mayHaveArrived(write.name) || isInDoubt(inDoubt(error));
    this.keep(tried);
    // Somebody else is served by now: nothing may be read in their name.
    if (error instanceof SessionChangedError) throw error;
    const now = await readAwaited(write).catch(() => {
      throw inDoubt(error);
    });
    const hasArrived = lookFor(tried, now);
    if (hasArrived === true) return this.endAsShown(tried, now);
    if (hasArrived === 'unknown') {
      tried.mayHaveArrived = true;
      throw inDoubt();
    }
    this.requireAsSeen(write, now);
    // The record shows nothing of it: the user may simply try again.
    throw withoutDoubt(error);
  }

  /** The server may have refused it because the earlier try of the same was done: the record tells. */
  private async afterRefusedRepeat<Seen, Answer>(
    tried: Try<Seen, Answer>,
    refusal: unknown,
  ): Promise<Result<Seen, Answer>> {
    const { write } = tried;
    // Until the record is read, nobody knows whether the earlier try was done.
    tried.mayHaveArrived = true;
    this.keep(tried);
    const now = await write.read().catch((failure) => {
      if (!isDefiniteRefusal(failure)) throw inDoubt();
      this.unclear.delete(write.name);
      throw refusal;
    });
    if (lookFor(tried, now) === true) return this.endAsShown(tried, now);
    this.unclear.delete(write.name);
    if (isConflict(refusal)) this.requireAsSeen(write, now);
    throw refusal;
  }

  /** Nothing was done. The record is read all the same: its page then shows why. */
  private async afterRefusal<Seen, Answer>(write: RecordWrite<Seen, Answer>, refusal: unknown): Promise<never> {
    // Only a conflict ends an earlier try that said something else. Other refusals say nothing of it.
    if (isConflict(refusal)) this.unclear.delete(write.name);
    const now = await write.read().catch(() => {
      throw refusal;
    });
    if (isConflict(refusal)) this.requireAsSeen(write, now);
    throw refusal;
  }

  /** It is done. If the record does not show it in time, it is kept like a write without an answer. */
  private async waitUntilShown<Seen, Answer>(
    tried: Try<Seen, Answer>,
    isAwaited: (now: Seen) => boolean,
  ): Promise<void> {
    const { write } = tried;
    // A read that fails tells nothing: the record is read again, unless somebody else is served by now.
    const readIsMissing = () =>
      write.read().then(isAwaited, (failure) => {
        if (failure instanceof SessionChangedError) throw failure;
        return true;
      });
    try {
      const isMissing = await readAwaited({ read: readIsMissing, isAwaited: (missing) => missing });
      if (isMissing) throw notShownYet();
    } catch (problem) {
      tried.write = { ...write, isDone: (now) => !isAwaited(now) || 'unknown' };
      tried.mayHaveArrived = true;
      this.keep(tried);
      throw problem;
    }
  }

  private keep<Seen, Answer>(tried: Try<Seen, Answer>): void {
    this.unclear.set(tried.write.name, tried as Try<unknown, unknown>);
  }

  /** The record shows that it is done. */
  private endAsShown<Seen, Answer>(tried: Try<Seen, Answer>, now: Seen): Result<Seen, Answer> {
    this.unclear.delete(tried.write.name);
    return { now, isRead: true, ...finish(tried) };
  }

  private requireAsSeen<Seen, Answer>({ name, isAsSeen, changedText }: RecordWrite<Seen, Answer>, now: Seen): void {
    if (isAsSeen?.(now) ?? true) return;
    this.unclear.delete(name);
    throw new RecordNews(changedText ?? CHANGED_MEANWHILE);
  }
}

/** Before the next tap sends anything: reads whether the earlier try has arrived. */
async function lookAgain<Seen, Answer>(
  earlier: Try<Seen, unknown>,
  write: RecordWrite<Seen, Answer>,
): Promise<Look<Seen>> {
  return write.read(earlier.write.sends).then(
    (now) => ({ hasArrived: lookFor(earlier, now), now }),
    (failure) => {
      // The user may not see the record, now or later.
      if (isDefiniteRefusal(failure)) return { hasArrived: 'unknown' };
      throw failure instanceof SessionChangedError ? failure : inDoubt();
    },
  );
}

/** Whether the record shows the try. If it plainly does not, that is noted in the try. */
function lookFor<Seen, Answer>(tried: Try<Seen, Answer>, now: Seen): boolean | 'unknown' {
  const hasArrived = tried.write.isDone(now);
  // Without a connection, `now` is a copy on the phone: it says nothing of what was just written.
  if (hasArrived === false && isOnline()) tried.mayHaveArrived = false;
  return hasArrived;
}

/** Notes a write at its tap. Later taps, and what is typed later, change nothing of it. */
function noted<Seen, Answer>(write: RecordWrite<Seen, Answer>): Try<Seen, Answer> {
  const { newKey = requestKey } = write;
  const tried: Try<Seen, Answer> = { write, key: newKey() };
  // The form may be cleared long after: this very object must learn of it, so a try is never copied.
  tried.words = write.form?.note(() => {
    tried.words = 'cleared';
  });
  return tried;
}

/** It is done, by its answer or by what a read has shown. */
function finish<Seen, Answer>({ write, words }: Try<Seen, Answer>, answer?: Answer): { hasNewWords: boolean } {
  const isCleared = words === 'cleared';
  const hasNewWords = !isCleared && words?.arrive() === false;
  write.onDone?.(answer);
  if (!hasNewWords && !isCleared) write.close?.(answer);
  return { hasNewWords };
}
