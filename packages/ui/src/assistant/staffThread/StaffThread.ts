import type { SetStateAction } from 'react';
import type { AssistantApi } from '../../chat/assistantApi';
import type { PickedImage } from '../../media/pickImage';
import { APP_LOCK_REPLY, isAppLockRequest } from '../../security/lockSettings/isAppLockRequest';
import { longRequestKey } from '../../writes/requestKey';
import { ViewStore } from '../../writes/ViewStore';
import type { QuestionDraft } from '../conversation/questionDraft';
import {
  type ConversationPage,
  findGeneralConversation,
  localMessage,
  newestOf,
  readConversation,
  withNewest,
} from './conversationPage';
import { failureText, lostQuestionText } from './failureText';
import { findQuestion, lookForQuestion } from './findQuestion';
import type { PendingAssistantRequest } from './pendingAssistantRequest';
import { openRequestJournal } from './requestJournal';
import { sendRequest } from './sendRequest';
import {
  freshView,
  isBusy,
  mayAsk,
  mayReadOlder,
  mayRetry,
  mayStartNew,
  questionMessage,
  type ThreadView,
} from './threadView';
import { moveTurn, type TurnMove, withQuestion } from './turnState';

const NOT_READ = 'Answer received. Refresh the conversation before continuing.';
const NOT_ANSWERED = 'Marevo has your question. Refresh the conversation to see the answer.';

/**
 * A conversation with the assistant. It outlives its screen: a question goes on while the user looks at something else,
 * and what was typed is still there afterwards. All else is read anew each time the screen opens.
 */
export class StaffThread extends ViewStore<ThreadView> {
  private journal = openRequestJournal();
  /** Number of the newest reading; the answer of an earlier one is dropped. */
  private reads = 0;
  /** The conversation that the user has seen here last. */
  private seenId?: string;
  private onInboxChanged: () => unknown = () => undefined;

  constructor(
    private readonly api: AssistantApi,
    /** Absent: the general conversation. */
    private givenId: string | undefined,
    /** Finds the thread that is remembered under a conversation's own id. */
    private readonly threadOf: (conversationId: string) => StaffThread,
  ) {
    super(freshView());
  }

  protected onHidden(): void {
    this.reads++;
    this.view = freshView(this.view);
  }

  isAbout = (conversationId: string) => this.seenId === conversationId;

  /** Whether the thread holds a question or a draft that the user would miss. */
  remembers(): boolean {
    const { draft, turn } = this.view;
    return turn.state !== 'free' || draft.text !== '' || draft.image !== undefined;
  }

  /** Called by a screen that opens. */
  start(givenId: string | undefined, onInboxChanged: () => unknown): void {
    this.givenId = givenId;
    this.onInboxChanged = onInboxChanged;
    void this.open();
  }

  open = async (): Promise<void> => {
    const isCurrent = this.startReading();
    this.journal = openRequestJournal(this.api.recoveryScope, this.givenId);
    this.view = { ...freshView(this.view), conversationId: this.givenId };
    this.show({});
    try {
      const request = await this.journal.load();
      if (request && isCurrent()) this.move({ type: 'restored', request });
    } catch {
      if (isCurrent()) this.show({ journalFailed: true });
    }
    try {
      const id = this.givenId ?? (await findGeneralConversation(this.api));
      const page = id ? await readConversation(this.api, id) : undefined;
      if (!isCurrent()) return;
      if (id && !this.isAbout(id)) this.takeOver(this.threadOf(id));
      if (page) this.take(page);
      this.show({ opening: 'done' });
      await this.settle(page);
    } catch (error) {
      if (isCurrent()) this.show({ opening: 'failed', error: failureText(error) });
    }
  };

  setDraft = (change: SetStateAction<QuestionDraft>): void => {
    this.show({ draft: typeof change === 'function' ? change(this.view.draft) : change });
  };

  ask = async (text: string, image?: PickedImage): Promise<void> => {
    const { conversationId, newConversation, messages, lockSettings } = this.view;
    if (!mayAsk(this.view)) return;
    const clientRequestId = longRequestKey('ai-');
    if (isAppLockRequest(text, lockSettings)) {
      const question = localMessage(clientRequestId, 'INBOUND', text);
      const reply = localMessage(`${clientRequestId}-r`, 'OUTBOUND', APP_LOCK_REPLY);
      this.show({ messages: [...messages, question, reply], lockSettings: true });
      return;
    }
    this.show({ lockSettings: false });
    await this.send({
      text,
      image,
      clientRequestId,
      conversationId,
      newConversation: newConversation && !conversationId,
      after: newestOf(messages),
    });
  };

  /** The first try may have arrived: its question is looked for before it is sent again. */
  retry = async (): Promise<void> => {
    const { turn } = this.view;
    if (turn.state !== 'unknown' || !mayRetry(this.view)) return;
    const { request } = turn;
    this.move({ type: 'asked', request });
    let page: ConversationPage | undefined;
    try {
      page = await lookForQuestion(this.api, request);
    } catch (error) {
      this.move({ type: 'outcomeUnknown', error: lostQuestionText(error) });
      return;
    }
    if (!page) return this.send(request);
    await this.journal.remove(request);
    this.take(page);
    const { conversationId } = page;
    const isAnswered = findQuestion(request, page) === 'answered';
    this.move(isAnswered ? { type: 'answered' } : { type: 'arrived', conversationId, error: NOT_ANSWERED });
  };

  /** For a question that has arrived, but whose answer could not be read. */
  refresh = async (): Promise<void> => {
    const { turn } = this.view;
    if (turn.state !== 'unread' || isBusy(this.view)) return;
    const isCurrent = this.startReading();
    this.show({ reading: 'newest' });
    try {
      const page = await readConversation(this.api, turn.conversationId);
      if (!isCurrent()) return;
      this.take(page);
      this.move({ type: 'answered' });
    } catch (error) {
      if (isCurrent()) this.show({ reading: undefined, error: failureText(error) });
    }
  };

  readOlder = async (): Promise<void> => {
    const { conversationId, olderCursor } = this.view;
    if (!conversationId || !olderCursor || !mayReadOlder(this.view)) return;
    const isCurrent = this.startReading();
    this.show({ reading: 'older', error: undefined });
    try {
      const older = await readConversation(this.api, conversationId, olderCursor);
      if (!isCurrent()) return;
      const { messages } = this.view;
      const shown = new Set(messages.map(({ id }) => id));
      const added = older.messages.filter(({ id }) => !shown.has(id));
      this.show({ messages: [...added, ...messages], olderCursor: older.olderCursor, reading: undefined });
    } catch (error) {
      if (isCurrent()) this.show({ reading: undefined, error: failureText(error) });
    }
  };

  startNew = (): void => {
    if (!mayStartNew(this.view)) return;
    this.onHidden();
    this.seenId = undefined;
    this.show({ opening: 'done', newConversation: true });
  };

  /** Runs what the user has chosen, and shows why it failed. */
  act = async (action: () => unknown): Promise<void> => {
    this.show({ error: undefined });
    try {
      await action();
    } catch (error) {
      this.show({ error: failureText(error) });
    }
  };

  private async send(request: PendingAssistantRequest): Promise<void> {
    this.move({ type: 'asked', request });
    const outcome = await sendRequest(this.api, this.journal, request);
    if (outcome.type !== 'answer') {
      this.move(outcome);
      return;
    }
    await this.showAnswer(request, outcome);
    this.onInboxChanged();
  }

  private async showAnswer(
    request: PendingAssistantRequest,
    { conversationId, text }: { conversationId: string; text: string },
  ): Promise<void> {
    if (this.isShown()) {
      const isCurrent = this.startReading();
      const page = await readConversation(this.api, conversationId).catch(() => undefined);
      if (page && isCurrent()) this.take(page);
      if (!page && isCurrent()) {
        const answer = localMessage(`${request.clientRequestId}-answer`, 'OUTBOUND', text);
        const messages = [...this.view.messages, questionMessage(request), answer];
        this.show({ messages, conversationId, newConversation: false, opening: 'done' });
        this.move({ type: 'arrived', conversationId, error: NOT_READ });
        return;
      }
    }
    // A screen that opens later reads the answer by itself.
    this.move({ type: 'answered' });
  }

  /** Takes what is open in another thread: the general conversation may have been opened by its own id before. */
  private takeOver(other: StaffThread): void {
    const { turn, draft } = other.view;
    // A question on its way stays in the thread that has sent it.
    if (other === this || turn.state === 'asked') return;
    other.view = freshView();
    if (turn.state === 'unknown') this.move({ type: 'restored', request: turn.request });
    this.show({ draft: withQuestion(this.view.draft, draft) });
  }

  /** Finds out what became of a question of an earlier visit, from the conversation that was just read. */
  private async settle(page?: ConversationPage): Promise<void> {
    const { turn } = this.view;
    if (turn.state !== 'unknown') return;
    if (page && findQuestion(turn.request, page) !== 'absent') {
      await this.journal.remove(turn.request);
      this.move({ type: 'answered' });
    } else if (!this.journal.keeps()) this.move({ type: 'refused' });
  }

  /** Shows what was read, and marks it as read. Does neither on a closed screen, where nobody has seen it. */
  private take({ readThrough, ...page }: ConversationPage): void {
    if (!this.isShown()) return;
    this.seenId = page.conversationId;
    const shown = { ...page, ...withNewest(this.view, page) };
    this.show({ ...shown, opening: 'done', reading: undefined, newConversation: false });
    if (this.api.messagePage && !readThrough) return;
    void this.api.markRead(page.conversationId, readThrough).then(this.onInboxChanged, () => undefined);
  }

  private startReading() {
    const number = ++this.reads;
    return () => number === this.reads;
  }

  private move(move: TurnMove): void {
    this.show({ error: undefined, ...moveTurn(this.view, move) });
  }
}
