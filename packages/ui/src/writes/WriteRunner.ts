import { NotSentError, SessionChangedError } from '../network/networkErrors';
import { inDoubt, stillInDoubt, withoutDoubt } from './doubt';
import { isOutcomeOpen } from './isOutcomeOpen';
import { type Attempt, CHANGED_MEANWHILE, FIRST_TRY_ARRIVED, type RecordWrite } from './RecordWrite';
import { requestKey } from './requestKey';
import { withRecord } from './withRecord';

/** What a read has shown that the user must know before anything else is sent. */
export class RecordNews extends Error {}

interface Result<Answer> {
  answer?: Answer;
  /** The record was read since it is done. */
  isRead?: boolean;
}

/** A try that got no clear answer. */
interface UnclearTry extends Attempt<unknown> {
  write: RecordWrite<unknown, unknown>;
  /** Its user has given up what they typed. What follows is about something else, and changes nothing of it. */
  isGivenUp?: boolean;
  /** The user has tapped again and was told once more that nobody knows: the next tap is a decision. */
  isKnownUnclear?: boolean;
}

/**
 * Sends the writes of one record. What got no clear answer is kept, with what it said, until a read has settled it, and
 * the next write of its name looks first. So nothing is done twice, and nothing is taken for something else.
 */
export class WriteRunner {
  private readonly unclear = new Map<string, UnclearTry>();

  isUnclear = (name: string): boolean => this.unclear.has(name);

  giveUp(): void {
    for (const tried of this.unclear.values()) tried.isGivenUp = true;
  }

  /** Ends once it is done; fails with what the user should know. */
  async run<Seen, Answer>(write: RecordWrite<Seen, Answer>): Promise<Result<Answer>> {
    const first = this.unclear.get(write.name);
    if (!first) return this.send(write, { key: requestKey() });
    const isRepeat = isSameContent(first.write.sends, write.sends);
    const isUnrelated = first.isGivenUp && !isRepeat;
    const now = await write.read(first.write.sends).catch((failure) => {
      throw failure instanceof SessionChangedError ? failure : inDoubt();
    });
    const hasArrived = first.write.isDone(now);
    if (hasArrived) {
      this.unclear.delete(write.name);
      if (isRepeat) return { isRead: true };
      if (isUnrelated) return this.send(write, { key: requestKey() });
      if (write.isFinal) throw new RecordNews(FIRST_TRY_ARRIVED);
      return this.send(write, { key: requestKey(), now });
    }
    if (hasArrived === undefined && !first.isKnownUnclear) {
      first.isKnownUnclear = true;
      throw stillInDoubt();
    }
    if (hasArrived === false) this.requireAsSeen(write, now);
    // It may itself have gone on top of an even earlier one.
    const below = isUnrelated ? undefined : (first.now as Seen | undefined);
    const attempt = { key: isRepeat ? first.key : requestKey(), now: below };
    return this.send(write, attempt, isRepeat ? first : undefined);
  }

  /** The record was read by itself: answers the writes that it shows. */
  settle(now: unknown): RecordWrite<unknown, unknown>[] {
    const arrived = [...this.unclear.values()].map(({ write }) => write).filter((write) => write.isDone(now));
    for (const { name } of arrived) this.unclear.delete(name);
    return arrived;
  }

  private async send<Seen, Answer>(
    write: RecordWrite<Seen, Answer>,
    attempt: Attempt<Seen>,
    first?: UnclearTry,
  ): Promise<Result<Answer>> {
    if (write.prepare) await write.prepare();
    try {
      const answer = await withRecord(write.send(attempt));
      this.unclear.delete(write.name);
      return { answer };
    } catch (error) {
      // Nothing was sent, which says nothing of an earlier try.
      if (error instanceof NotSentError) throw error;
      const isOpen = isOutcomeOpen(error);
      // The first of several tries knows what the record held before.
      const tried = { write: first?.write ?? (write as RecordWrite<unknown, unknown>), ...attempt };
      if (isOpen || first) this.unclear.set(write.name, tried);
      else this.unclear.delete(write.name);
      // Whoever is served now is somebody else: nothing may be read in their name.
      if (error instanceof SessionChangedError) throw error;
      return this.lookAfter(write, { error, isOpen, first });
    }
  }

  /** After a failure: a refusal stands, unless an earlier try of the same was unclear and is the reason for it. */
  private async lookAfter<Seen, Answer>(
    write: RecordWrite<Seen, Answer>,
    { error, isOpen, first }: { error: unknown; isOpen: boolean; first?: UnclearTry },
  ): Promise<Result<Answer>> {
    const now = await write.read().catch(() => {
      throw isOpen ? inDoubt(error) : first ? inDoubt() : error;
    });
    const isDone = (first?.write ?? write).isDone(now);
    if (isDone && (isOpen || first)) {
      this.unclear.delete(write.name);
      return { isRead: true };
    }
    if (!isOpen) this.unclear.delete(write.name);
    if (isOpen && isDone === undefined) throw inDoubt();
    if (isOpen || isConflict(error)) this.requireAsSeen(write, now);
    // The record was read and shows nothing of the write: it may be tried again.
    throw isOpen ? withoutDoubt(error) : error;
  }

  private requireAsSeen<Seen, Answer>({ name, isAsSeen, changedText }: RecordWrite<Seen, Answer>, now: Seen): void {
    if (isAsSeen?.(now) ?? true) return;
    this.unclear.delete(name);
    throw new RecordNews(changedText ?? CHANGED_MEANWHILE);
  }
}

const isConflict = (error: unknown) =>
  error instanceof Error && 'status' in error && [409, 412].includes(Number(error.status));

const isSameContent = (one: unknown, other: unknown) => one === other || JSON.stringify(one) === JSON.stringify(other);
