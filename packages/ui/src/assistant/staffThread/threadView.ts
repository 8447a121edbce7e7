import type { RoleChatMessage } from '../conversation/roleChatMessage';
import { type ConversationPage, localMessage } from './conversationPage';
import { findQuestion } from './findQuestion';
import type { PendingAssistantRequest } from './pendingAssistantRequest';
import { FREE, type TurnState } from './turnState';

export interface ThreadView extends TurnState, Pick<ConversationPage, 'messages' | 'olderCursor'> {
  opening: 'running' | 'failed' | 'done';
  /** The open question of the last run could not be read from the device. */
  journalFailed: boolean;
  conversationId?: string;
  /** What the server calls the conversation. */
  label?: string;
  /** The next question starts a conversation. */
  newConversation: boolean;
  reading?: 'older' | 'newest';
  /** The user has asked how to lock the app. */
  lockSettings: boolean;
}

const START: ThreadView = {
  ...FREE,
  opening: 'running',
  journalFailed: false,
  messages: [],
  olderCursor: null,
  newConversation: false,
  lockSettings: false,
};

/** What a thread starts from each time its screen opens. An open question and a draft stay. */
export function freshView({ turn, draft }: TurnState = FREE): ThreadView {
  return { ...START, draft, turn: turn.state === 'unread' ? FREE.turn : turn };
}

export const isBusy = ({ turn, reading }: ThreadView) => turn.state === 'asked' || reading === 'newest';

/** Whether messages are being read. That ends by itself, so the user can write the next question meanwhile. */
export const isReading = ({ opening, reading }: ThreadView) => opening === 'running' || reading === 'older';

/** Whether the user has to tap a way out before anything can be asked. */
export const isHeldUp = ({ opening, journalFailed, turn }: ThreadView) =>
  opening === 'failed' || journalFailed || turn.state === 'unread';

export const mayAsk = (view: ThreadView) =>
  !isHeldUp(view) && !isReading(view) && !isBusy(view) && view.turn.state === 'free';

export const mayRetry = (view: ThreadView) => !isHeldUp(view) && !isReading(view) && view.turn.state === 'unknown';

export const mayStartNew = (view: ThreadView) =>
  mayAsk(view) && (!view.newConversation || Boolean(view.conversationId));

export const mayReadOlder = (view: ThreadView) =>
  Boolean(view.conversationId && view.olderCursor && !view.reading && !isBusy(view)) && view.turn.state !== 'unread';

/** The conversation as the user sees it: with the question on its way, unless the server has it already. */
export function shownMessages({
  messages,
  turn,
  conversationId = '',
}: Pick<ThreadView, 'messages' | 'turn' | 'conversationId'>): RoleChatMessage[] {
  if (turn.state !== 'asked' || findQuestion(turn.request, { conversationId, messages }) !== 'absent') return messages;
  return [...messages, questionMessage(turn.request)];
}

export const questionMessage = ({ clientRequestId, text, image }: PendingAssistantRequest) =>
  localMessage(clientRequestId, 'INBOUND', image ? `${text} [photo]`.trim() : text);
