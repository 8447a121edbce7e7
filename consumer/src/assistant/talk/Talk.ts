import { ViewStore } from '@marevo/ui/writes';
import type { ShopAssistantAction, ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import { DraftNotKeptError } from './offlineDrafts';
import { isAnswered, searchedWords, type Turn } from './Turn';

export interface FollowUp {
  label: string;
  action: ShopAssistantAction;
}

export interface FailedTurn {
  turn: Turn;
  error: unknown;
  /** In ms since the epoch. */
  at: number;
}

interface TalkView {
  /** What is being written. */
  draft: string;
  /** The turn on its way. */
  sending?: Turn;
  /** The last turn, if it got no answer. */
  failed?: FailedTurn;

  // The rest is cleared when the last screen that shows it closes.

  /** Why something else did not work. */
  problem?: string;
  notice?: string;
  /** What the customer was last shown goods for: their own words, or what a photo showed. */
  query?: string;
  followUps: readonly FollowUp[];
  /** The customer has asked how to lock the app. */
  asksForLock: boolean;
}

const NOTHING_SHOWN = { problem: undefined, notice: undefined, query: undefined, followUps: [], asksForLock: false };

/**
 * What the customer says in one conversation with the assistant. It outlives the screens: a question without an answer
 * waits where it was asked. Its words are never lost: they stand in the conversation or in the message box.
 */
export class Talk extends ViewStore<TalkView> {
  /** A turn without an answer whose words stand in the message box again. */
  private returned?: Turn;

  constructor() {
    super({ draft: '', ...NOTHING_SHOWN });
  }

  protected override onHidden(): void {
    this.show(NOTHING_SHOWN);
  }

  /** Shows something beside the conversation. */
  tell = (change: Partial<Omit<TalkView, 'draft' | 'sending' | 'failed'>>): void => this.show(change);

  setDraft = (draft: string): void => {
    if (!draft.includes(this.returned?.text ?? '')) this.returned = undefined;
    this.show({ draft });
  };

  /** Returns the earlier turn if the same words got no answer, so that the server answers them only once. */
  turnFor(text: string, fresh: () => Turn): Turn {
    return [this.view.failed?.turn, this.returned].find((turn) => turn?.text === text) ?? fresh();
  }

  /**
   * Sends a turn. Does nothing while another one is being sent. `send` ends once the assistant has answered, or once
   * the phone keeps the words until there is a connection.
   */
  async say(turn: Turn, send: () => Promise<unknown>): Promise<void> {
    const { sending, failed } = this.view;
    if (sending) return;
    // If the customer goes on with something else, the unanswered words return to the message box.
    const unanswered = failed && failed.turn.id !== turn.id ? failed.turn : undefined;
    const shown = { failed: undefined, problem: undefined, notice: undefined };
    this.show({ ...shown, sending: turn, draft: this.draftWith(unanswered) });
    try {
      await send();
      this.noteDone(turn, { sending: undefined });
    } catch (error) {
      const isUnsaved = turn.taken && error instanceof DraftNotKeptError;
      this.show(
        isUnsaved
          ? { sending: undefined, draft: this.draftWith(turn), problem: error.message }
          : { sending: undefined, failed: { turn, error, at: Date.now() } },
      );
    }
  }

  /** Called when the conversation has been read, oldest message first: it may hold a turn whose answer was lost. */
  settle(messages: readonly ShopAssistantMessage[]): void {
    const turn = this.view.failed?.turn ?? this.returned;
    if (!turn || !isAnswered(turn, messages)) return;
    this.noteDone(turn, { failed: undefined });
    this.noteAnswer(turn, messages);
  }

  /** Notes what a turn has found goods for. `messages` ends with its answer. */
  noteAnswer(turn: Turn, messages: readonly ShopAssistantMessage[]): void {
    const query = searchedWords(turn, messages);
    if (query) this.show({ query });
  }

  /** Takes over what was said in another `Talk` of the same conversation. */
  takeOver({ view: { draft, failed } }: Talk): void {
    this.show({ draft: joined(draft, this.view.draft) });
    if (this.view.failed) this.show({ draft: this.draftWith(failed?.turn) });
    else this.show({ failed });
  }

  /** The customer has deleted all conversations: no word of them stays. */
  forget(): void {
    this.returned = undefined;
    this.show({ draft: '', failed: undefined, ...NOTHING_SHOWN });
  }

  /** Whether the customer has words here that the assistant has not answered, or not even got. */
  hasWords = (): boolean => {
    const { draft, sending, failed } = this.view;
    return draft !== '' || sending !== undefined || failed !== undefined;
  };

  isSending = (): boolean => this.view.sending !== undefined;

  private draftWith(turn?: Turn): string {
    const { draft } = this.view;
    if (!turn?.taken) return draft;
    this.returned = turn;
    return joined(turn.text, draft);
  }

  /** What was written since stays in the message box. */
  private noteDone(turn: Turn, change: Partial<TalkView>): void {
    const { draft } = this.view;
    if (this.returned?.id === turn.id) this.returned = undefined;
    this.show({ ...change, draft: draft.trim() === turn.text ? '' : draft });
  }
}

const joined = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join('\n');
