import type { SentForm } from './SentForm';

/** What a user is told whose change met a newer record. */
export const CHANGED_MEANWHILE = 'Changed meanwhile. Check and save again.';

/** For a decision that met a newer record, where there is nothing to save. */
export const DECIDE_AGAIN = 'This has changed meanwhile. Check it before you go on.';

export const FIRST_TRY_ARRIVED = 'Your first try went through. What you changed since was not sent.';

export interface Attempt<Seen> {
  /** For calls that take a request key. A second try of the same goes out under the same. */
  key: string;
  /** The record with the first try in it, where that arrived and this one says something else: its version counts. */
  now?: Seen;
}

/** Something that goes to the server, and the read that shows what became of it. */
export interface RecordWrite<Seen, Answer> {
  /** Tells which button spins, where a failure is shown, and which earlier try this one may repeat. */
  name: string;
  /** All that the user says by it, as data. So a second tap that says the same is told from one that says something else. */
  sends: unknown;
  /** The form that it sends. It is emptied once that has arrived, unless something was typed since: then its user is told. */
  form?: SentForm;
  /** What must be done first, such as saving the form that it rests on. Where that fails, nothing was sent. */
  prepare?: () => Promise<unknown>;
  send: (attempt: Attempt<Seen>) => Promise<Answer>;
  /** Makes its request key, for servers that expect another form. */
  newKey?: () => string;
  /** Reads the record again, and puts it on screen. Where it must be searched for: by what the earlier try has sent. */
  read: (sent?: unknown) => Promise<Seen>;
  /**
   * Whether the record shows this very write: of a change every field that was sent (`holds`), of an addition an entry that
   * was not there before, with the same words and amounts. `false` lets the next tap send again: only where there can be
   * just one, or a second does no harm. Else `'unknown'`, always for money.
   */
  isDone: (now: Seen) => boolean | 'unknown';
  /**
   * For what does harm when it is done twice: whether the record does not show it yet, in whatever words. Until it does, it
   * is read again and the button stays shut; what does not show within 5 s is looked for before the next tap sends.
   */
  isAwaited?: (now: Seen) => boolean;
  /** Whether the record is still the one that the user decided on; needed where a decision depends on it. */
  isAsSeen?: (now: Seen) => boolean;
  /** It adds something, or happens once: when the first try arrived, a corrected one does not follow by itself. */
  isFinal?: boolean;
  /** Its button says that it sends once more: the user knows that the first may have arrived. */
  isDecided?: boolean;
  /** Called once it is done, before the record is read again; without the answer where that was lost. */
  onDone?: (answer?: Answer) => void;
  /** After `onDone`, only if nothing was typed since: closes the form, or leads on. */
  close?: (answer?: Answer) => void;
  changedText?: string;
  /** For a failure without words of its own. */
  failureText?: string;
  /** Puts a failure into words, in place of the usual ones. Whatever may have gone through is told in the same words everywhere. */
  messageOf?: (error: unknown) => string;
}
