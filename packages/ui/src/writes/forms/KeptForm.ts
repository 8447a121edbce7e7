import { isSameContent } from '../isSameContent';
import { perSignIn } from '../perSignIn';
import { ViewStore } from '../ViewStore';
import type { SentForm, SentWords, SentWork } from './SentForm';
import { type Fields, keepWords, type WordsVault, wordsOnPhone } from './wordsOnPhone';

interface KeptFormView {
  /** What was typed so far. */
  fields?: Fields;
  /** The user has opened the form, or has sent what it holds. */
  isOpened: boolean;
}

/** A write that went out with fields of this form. */
interface Noted {
  names?: readonly string[];
  sent: Fields;
  onGiveUp: () => void;
  work?: SentWork;
}

/** What somebody types, until the server has it. */
class KeptForm extends ViewStore<KeptFormView> implements SentForm {
  /** The fields before anything is typed. */
  empty: Fields = {};
  private noted: Noted[] = [];
  /** Set only for a form whose words the phone keeps when it ends the app. */
  private phone?: ReturnType<typeof wordsOnPhone>;

  constructor(readonly name: string) {
    super({ isOpened: false });
  }

  keepOnPhone = () => {
    this.phone ??= wordsOnPhone();
  };

  open = () => this.show({ isOpened: true });

  change = (change: object) => {
    this.show({ fields: { ...this.view.fields, ...change } });
    this.phone?.noteTyped(this);
    // A user who deletes a text may be about to correct it: what was sent is not given up yet.
    if (!Object.values(change).includes('')) this.giveUp(this.isEmptied);
  };

  /** The user drops what the form holds, and closes it. */
  clear = () => {
    this.reset();
    this.giveUp(() => true);
  };

  note = (onGiveUp: () => void, work?: SentWork): SentWords => this.notePart({ onGiveUp, work });

  /** Some of its fields as a form of their own, such as one of several photos. */
  part = (...names: string[]): SentForm => ({
    note: (onGiveUp, work) => this.notePart({ onGiveUp, work, names }),
  });

  /** Puts back what the form held when the app was ended. */
  restore = (fields: Fields) => {
    this.keepOnPhone();
    this.show({ fields });
  };

  /** What the user would have to type again. Not what may have arrived: it would be sent twice. */
  unsentWords = (): Fields | undefined => {
    const mayHaveArrived = this.noted.some(({ work }) => !work || work.mayHaveArrived());
    return mayHaveArrived || !this.hasChanged({ sent: this.empty }) ? undefined : this.view.fields;
  };

  protected override onHidden(): void {
    // Waits, since a form that is only drawn anew must still tell what became of its write.
    setTimeout(() => {
      if (this.isShown()) return;
      this.giveUp(this.isEmptied);
      if (this.noted.length === 0) this.show({ isOpened: false });
      if (!this.hasChanged({ sent: this.empty })) this.show({ fields: undefined });
    });
  }

  private notePart(tap: Omit<Noted, 'sent'>): SentWords {
    const { names } = tap;
    const noted = { ...tap, sent: this.values() };
    this.noted.push(noted);
    this.open();
    this.phone?.noteSent(this);
    return {
      arrive: () => {
        // The write stays noted: if the user clears the form later, what they are told of this write must go, too.
        if (this.hasChanged(noted)) return false;
        this.noted = this.noted.filter((one) => String(one.names) !== String(names));
        if (names) this.drop(names);
        else this.reset();
        return true;
      },
    };
  }

  private values = (): Fields => ({ ...this.empty, ...this.view.fields });

  private touched = (): readonly string[] => Object.keys(this.view.fields ?? {});

  private hasChanged({ names = this.touched(), sent }: Pick<Noted, 'names' | 'sent'>): boolean {
    const values = this.values();
    return names.some((name) => !isSameContent(values[name], sent[name]));
  }

  /** The user has deleted what was sent, and typed nothing else. A choice that is set back is a correction. */
  private isEmptied = ({ names = this.touched(), sent }: Noted): boolean => {
    const values = this.values();
    const isEmpty = names.every((name) => isBlank(values[name]) || isSameContent(values[name], this.empty[name]));
    return isEmpty && names.some((name) => isBlank(values[name]) && !isBlank(sent[name]));
  };

  private drop(names: readonly string[]): void {
    const left = Object.entries(this.view.fields ?? {}).filter(([name]) => !names.includes(name));
    if (left.length > 0) this.show({ fields: Object.fromEntries(left) });
    else this.reset();
  }

  private reset(): void {
    this.show({ fields: undefined, isOpened: false });
    this.phone?.keepSoon();
  }

  private giveUp(isGivenUp: (noted: Noted) => boolean): void {
    const given = this.noted.filter(isGivenUp);
    this.noted = this.noted.filter((one) => !given.includes(one));
    for (const { onGiveUp } of given) onGiveUp();
  }
}

const isBlank = (value: unknown) => value === undefined || value === '';

/** The name tells whose words they are, and what they are for. */
export const keptForm = perSignIn((name) => new KeptForm(name));

/**
 * Brings back what the agent had typed when the app was ended. Call it right after `forgetSignIn`, before any form is
 * drawn. The vault holds the words of one agent: if another one signs in, they are dropped.
 */
export const recallForms = (agent: string | undefined, vault: WordsVault): void =>
  void keepWords(agent, vault).recall(keptForm);
