import type { SentForm } from '../forms/SentForm';

/** What a user is told whose change met a newer record. */
export const CHANGED_MEANWHILE = 'Changed meanwhile. Check and save again.';

/** For a decision that met a newer record, where there is nothing to save. */
export const DECIDE_AGAIN = 'This has changed meanwhile. Check it before you go on.';

export const FIRST_TRY_ARRIVED = 'Your first try went through. What you changed since was not sent.';

export interface Attempt<Seen> {
  /** The request key, for calls that take one. A second try of the same write goes out under the same key. */
  key: string;
  /** The record with the first try in it, if that arrived and this one says something else: send its version. */
  now?: Seen;
}

/** Something that goes to the server, and the read that shows what became of it. */
export interface RecordWrite<Seen, Answer> {
  /** Tells which button spins, where a failure is shown, and which earlier try this one may repeat. */
  name: string;
  /** All that the user says with this write, as data: tells a second tap that says the same from a correction. */
  sends: unknown;
  /** The form that it sends. It is emptied on arrival; if the user has typed on, it stays, and they are told. */
  form?: SentForm;
  /** What must be done first, such as saving the form on which this write rests. If that fails, nothing is sent. */
  prepare?: () => Promise<unknown>;
  /** An empty answer is enough: it tells that the work was done. A call whose answer is needed says `withRecord`. */
  send: (attempt: Attempt<Seen>) => Promise<Answer | null | undefined>;
  /** Makes its request key, for servers that expect another form. */
  newKey?: () => string;
  /** Reads the record again, and puts it on screen. `sent`, from the earlier try, tells what to search for. */
  read: (sent?: unknown) => Promise<Seen>;
  /**
   * Whether the record shows this very write: for a change, every field that was sent (`holds`); for an addition, an
   * entry that was not there before, with the same words and amounts. `false` lets the next tap send again: return it
   * only if there can be just one, or a second does no harm. Otherwise return `'unknown'`, always for money.
   */
  isDone: (now: Seen) => boolean | 'unknown';
  /**
   * For a write that does harm if it is done twice: whether the record does not show it yet, in whatever words. Until
   * it does, the record is read again and the button stays shut. After 5 s that ends, and the next tap looks for the
   * write before it sends.
   */
  isAwaited?: (now: Seen) => boolean;
  /** Whether the record is still the one that the user decided on; needed where a decision depends on it. */
  isAsSeen?: (now: Seen) => boolean;
  /**
   * For a write that adds something, or happens only once: if the first try has arrived, a corrected one is sent only
   * after another tap.
   */
  isFinal?: boolean;
  /** Its button says that it sends once more: the user knows that the first may have arrived. */
  isDecided?: boolean;
  /** Called once the write is done, without an answer if that was lost. The record may not be read again yet. */
  onDone?: (answer?: Answer) => void;
  /** After `onDone`, only if nothing was typed since: closes the form, or leads on. */
  close?: (answer?: Answer) => void;
  changedText?: string;
  /** For a failure without words of its own. */
  failureText?: string;
  /** Puts a failure into words, except that the write may have gone through: that reads the same everywhere. */
  messageOf?: (error: unknown) => string;
}
