import { AppState } from 'react-native';
import { serverAheadMs, serverNow } from '../../network/serverClock';
import { inTurn } from '../../offline/inTurn';

// Cheap phones end the app behind a call. So the phone keeps what stands in a form, until that is sent or given up.

export type Fields = Record<string, unknown>;

/** One text in the phone's secure store. */
export interface WordsVault {
  get: () => Promise<string | null>;
  set: (text: string) => Promise<void>;
  remove: () => Promise<void>;
}

interface TypedForm {
  name: string;
  unsentWords: () => Fields | undefined;
}

/** When somebody last typed in a form, by the server's clock, and how far that was known to be ahead of the phone's. */
interface Typed {
  typedAt: number;
  aheadMs: number;
}

interface KeptRecord {
  agent: string;
  forms: readonly (Typed & { name: string; fields: Fields })[];
}

const MOST_FORMS = 12;
const LIFE_MS = 12 * 60 * 60_000;
const PAUSE_MS = 1000;

/** At a start, no answer has told the time yet: the phone's clock then counts as wrong as it was before. */
const isOld = ({ typedAt, aheadMs }: Typed) => Date.now() + (serverAheadMs() || aheadMs) - typedAt > LIFE_MS;

/** What one agent has typed on this phone. */
class WordsOnPhone {
  private readonly forms = new Map<TypedForm, Typed>();
  private timer?: ReturnType<typeof setTimeout>;
  /** The text that the phone holds. Undefined if a failed write has left that open. */
  private kept?: string;

  constructor(
    private readonly agent?: string,
    private readonly vault?: WordsVault,
  ) {}

  noteTyped = (form: TypedForm): void => {
    this.forms.set(form, { typedAt: serverNow(), aheadMs: serverAheadMs() });
    this.keepSoon();
  };

  /** Called at the tap: if the app is ended now, what is on its way must not come back into the form. */
  noteSent = (form: TypedForm): void => {
    this.noteTyped(form);
    void this.keep();
  };

  keepSoon = (): void => {
    if (this.agent) this.timer ??= setTimeout(this.keep, PAUSE_MS);
  };

  keep = (): Promise<void> =>
    inTurn(WordsOnPhone, async () => {
      clearTimeout(this.timer);
      this.timer = undefined;
      const { vault } = this;
      // Pages of an earlier sign-in close after the next one has begun, and must not replace its words.
      if (!vault || this !== words) return;
      const text = this.toText();
      if (text === this.kept) return;
      this.kept = text;
      const write = text ? vault.set(text) : vault.remove();
      await write.catch(() => {
        this.kept = undefined;
        return vault.remove().catch(() => undefined);
      });
    });

  /** Fills in what the phone has kept. If that takes long, the agent may have typed something: that stays. */
  recall = (formOf: (name: string) => TypedForm & { restore: (fields: Fields) => void }): Promise<void> =>
    inTurn(WordsOnPhone, async () => {
      // A store that fails once at the start must not cost the agent their words.
      const text = (await this.vault?.get().catch(this.vault.get)) ?? '';
      const { agent, forms }: Partial<KeptRecord> = text ? JSON.parse(text) : {};
      this.kept = text;
      for (const { name, fields, ...typed } of (agent === this.agent && forms) || []) {
        const form = formOf(name);
        if (this.forms.has(form) || isOld(typed)) continue;
        this.forms.set(form, typed);
        form.restore(fields);
      }
    }).then(this.keep, () => undefined);

  private toText(): string {
    const forms = [...this.forms]
      .flatMap(([{ name, unsentWords }, typed]) => {
        const fields = isOld(typed) ? undefined : unsentWords();
        return fields ? [{ name, fields, ...typed }] : [];
      })
      .sort((one, other) => one.typedAt - other.typedAt);
    const { agent } = this;
    return agent && forms.length > 0 ? JSON.stringify({ agent, forms: forms.slice(-MOST_FORMS) }) : '';
  }
}

/** Nothing is kept before somebody has signed in. */
let words = new WordsOnPhone();

/** The words of the agent who is signed in now. */
export const wordsOnPhone = () => words;

let leaving: { remove: () => void } | undefined;

/** Without an agent's id, the phone keeps nothing of theirs. */
export function keepWords(agent: string | undefined, vault: WordsVault): WordsOnPhone {
  words = new WordsOnPhone(agent, vault);
  leaving?.remove();
  // Phones end the app behind another one, and run no timers there.
  leaving = AppState.addEventListener('change', (state) => {
    if (state !== 'active') void words.keep();
  });
  return words;
}
