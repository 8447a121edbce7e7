import { NotSentError, SessionChangedError } from '../network/networkErrors';
import { isOnline } from '../network/networkMonitor';
import { inDoubt, isInDoubt, notShownYet, stillInDoubt, withoutDoubt } from './doubt';
import { isConflict } from './isConflict';
import { isDefiniteRefusal } from './isDefiniteRefusal';
import { isOutcomeUnclear } from './isOutcomeUnclear';
import { isSameContent } from './isSameContent';
import { type Attempt, CHANGED_MEANWHILE, FIRST_TRY_ARRIVED, type RecordWrite } from './RecordWrite';
import { readAwaited } from './readAwaited';
import { requestKey } from './requestKey';
import type { SentWords } from './SentForm';
import { withRecord } from './withRecord';

/** What a read has shown that the user must know before anything else is sent. */
export class RecordNews extends Error {}

interface Result<Seen, Answer> {
  answer?: Answer;
  /** Without an answer: the record that has shown it. */
  now?: Seen;
  /** The record was read since it is done. */
  isRead?: boolean;
  /** Its form holds words that were typed since, and not sent. */
  hasNewWords?: boolean;
}

/** A tap: what it sends, and what its form held. */
interface Try<Seen, Answer> extends Attempt<Seen> {
  write: RecordWrite<Seen, Answer>;
  words?: SentWords;
  /** Its user has cleared the form. What follows is about something else, and changes nothing of it. */
  isGivenUp?: boolean;
  /** The user has tapped again and was told once more that nobody knows: the next tap is a decision. */
  isKnownUnclear?: boolean;
  /** It went out with a connection, and no read has shown since that it is not there. */
  mayHaveArrived?: boolean;
}

/** What a read has shown of a try without an answer. */
interface Found {
  name: string;
  state: 'done' | 'left' | 'missing';
}

/** The user may not see the record: it tells nothing, and never will. */
const UNREADABLE = Symbol('unreadable');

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
  private readonly unclear = new Map<string, Try<unknown, unknown>>();

  /** Whether nobody knows what became of a write: of this name, or any. */
  isUnclear = (name?: string): boolean => (name === undefined ? this.unclear.size > 0 : this.unclear.has(name));

  /** As `isUnclear`, but not once its user was told that it has not arrived, such as without a connection. */
  mayHaveArrived = (name: string): boolean => this.unclear.get(name)?.mayHaveArrived === true;

  /** Ends once it is done; fails with what the user should know. */
  async run<Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<Result<Seen, Answer>> {
    const tried = noted(write);
    const first = this.unclear.get(write.name) as Try<Seen, unknown> | undefined;
    if (!first) return this.send(tried);
    const isRepeat = isSameContent(first.write.sends, write.sends);
    if (first.isGivenUp && !isRepeat) {
      this.unclear.delete(write.name);
      return this.send(tried);
    }
    const now = await write.read(first.write.sends).catch((failure) => {
      if (isDefiniteRefusal(failure)) return UNREADABLE;
      throw failure instanceof SessionChangedError ? failure : inDoubt();
    });
    const hasArrived = now === UNREADABLE ? 'unknown' : isShown(first, now as Seen);
    if (hasArrived === true) {
      this.unclear.delete(write.name);
      if (isRepeat) return { now: now as Seen, isRead: true, ...finish(tried) };
      finish(first);
      if (write.isFinal) throw new RecordNews(FIRST_TRY_ARRIVED);
      return this.send(Object.assign(tried, { now }));
    }
    if (hasArrived === 'unknown' && !first.isKnownUnclear && !write.isDecided) {
      first.isKnownUnclear = true;
      throw stillInDoubt();
    }
    if (hasArrived === false) this.requireAsSeen(write, now as Seen);
    // It may itself have gone on top of an even earlier one.
    Object.assign(tried, { now: first.now, ...(isRepeat && { key: first.key }) });
    return this.send(tried, isRepeat ? first : undefined);
  }

  /** The record was read by itself: answers what it shows of the tries without an answer. */
  settle(now: unknown): Found[] {
    return [...this.unclear.values()].flatMap((tried): Found[] => {
      const { name } = tried.write;
      const isDone = isShown(tried, now);
      if (isDone === false) return [{ name, state: 'missing' }];
      if (isDone !== true) return [];
      this.unclear.delete(name);
      return [{ name, state: finish(tried).hasNewWords ? 'left' : 'done' }];
    });
  }

  private async send<Seen, Answer>(
    tried: Try<Seen, Answer>,
    first?: Try<Seen, unknown>,
  ): Promise<Result<Seen, Answer>> {
    const { write } = tried;
    if (write.prepare) await write.prepare();
    let answer: Answer;
    try {
      answer = await withRecord(write.send({ key: tried.key, now: tried.now }));
    } catch (error) {
      // Nothing was sent, which says nothing of an earlier try.
      if (error instanceof NotSentError) throw error;
      const isUnclear = isOutcomeUnclear(error);
      // The first of several tries knows what the record held before.
      const kept = first ? Object.assign(tried, { write: { ...write, isDone: first.write.isDone } }) : tried;
      kept.mayHaveArrived = this.mayHaveArrived(write.name) || isInDoubt(inDoubt(error));
      if (isUnclear || first) this.unclear.set(write.name, kept as Try<unknown, unknown>);
      // Any other refusal says nothing of an earlier try that said something else.
      else if (isConflict(error)) this.unclear.delete(write.name);
      // Whoever is served now is somebody else: nothing may be read in their name.
      if (error instanceof SessionChangedError) throw error;
      return this.lookAfter(kept, { error, isUnclear, isRepeat: first !== undefined });
    }
    this.unclear.delete(write.name);
    if (write.isAwaited) await this.waitUntilShown(tried, write.isAwaited);
    return { answer, isRead: write.isAwaited !== undefined, ...finish(tried, answer) };
  }

  /** It is done. What the record still does not show by the end is kept like a write without an answer. */
  private async waitUntilShown<Seen, Answer>(
    tried: Try<Seen, Answer>,
    isAwaited: (now: Seen) => boolean,
  ): Promise<void> {
    const { write } = tried;
    // A read that fails tells nothing: it is looked for again, unless somebody else is served by now.
    const look = () =>
      write.read().then(isAwaited, (failure) => {
        if (failure instanceof SessionChangedError) throw failure;
        return true;
      });
    const problem = await readAwaited({ read: look, isAwaited: (isMissing) => isMissing }).then(
      (isMissing) => isMissing && notShownYet(),
      (failure) => failure,
    );
    if (!problem) return;
    const isDone = (now: Seen) => !isAwaited(now) || 'unknown';
    Object.assign(tried, { write: { ...write, isDone }, mayHaveArrived: true });
    this.unclear.set(write.name, tried as Try<unknown, unknown>);
    throw problem;
  }

  /** After a failure: a refusal stands, unless an earlier try of the same was unclear and is the reason for it. */
  private async lookAfter<Seen, Answer>(
    tried: Try<Seen, Answer>,
    { error, isUnclear, isRepeat }: { error: unknown; isUnclear: boolean; isRepeat: boolean },
  ): Promise<Result<Seen, Answer>> {
    const { write } = tried;
    const now = await (isUnclear ? readAwaited(write) : write.read()).catch((failure) => {
      if (isUnclear) throw inDoubt(error);
      if (!isRepeat) throw error;
      if (!isDefiniteRefusal(failure)) throw inDoubt();
      this.unclear.delete(write.name);
      throw error;
    });
    const isDone = isShown(tried, now);
    if (isDone === true && (isUnclear || isRepeat)) {
      this.unclear.delete(write.name);
      return { now, isRead: true, ...finish(tried) };
    }
    if (!isUnclear && isRepeat) this.unclear.delete(write.name);
    if (isUnclear && isDone === 'unknown') {
      tried.mayHaveArrived = true;
      throw inDoubt();
    }
    if (isUnclear || isConflict(error)) this.requireAsSeen(write, now);
    // The record was read and shows nothing of the write: it may be tried again.
    throw isUnclear ? withoutDoubt(error) : error;
  }

  private requireAsSeen<Seen, Answer>({ name, isAsSeen, changedText }: RecordWrite<Seen, Answer>, now: Seen): void {
    if (isAsSeen?.(now) ?? true) return;
    this.unclear.delete(name);
    throw new RecordNews(changedText ?? CHANGED_MEANWHILE);
  }
}

function isShown<Seen, Answer>(tried: Try<Seen, Answer>, now: Seen): boolean | 'unknown' {
  const isDone = tried.write.isDone(now);
  // A copy kept on the phone says nothing of what was just written.
  if (isDone === false && isOnline()) tried.mayHaveArrived = false;
  return isDone;
}

/** At the tap: later ones, and later words, change nothing of it. */
function noted<Seen, Answer>(write: RecordWrite<Seen, Answer>): Try<Seen, Answer> {
  const { newKey = requestKey } = write;
  const tried: Try<Seen, Answer> = { write, key: newKey() };
  tried.words = write.form?.note(() => {
    tried.isGivenUp = true;
  });
  return tried;
}

/** It is done, whoever has found that out. */
function finish<Seen, Answer>(
  { write, words, isGivenUp }: Try<Seen, Answer>,
  answer?: Answer,
): { hasNewWords: boolean } {
  const hasNewWords = !isGivenUp && words?.arrive() === false;
  write.onDone?.(answer);
  if (!hasNewWords && !isGivenUp) write.close?.(answer);
  return { hasNewWords };
}
