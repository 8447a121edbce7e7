import { NO_DRAFT, type QuestionDraft } from '../conversation/questionDraft';
import type { PendingAssistantRequest } from './pendingAssistantRequest';

export type Turn =
  /** The user may ask. */
  | { state: 'free' }
  | { state: 'asked'; request: PendingAssistantRequest }
  /** The server may have the question: it is only sent again under the same id. */
  | { state: 'unknown'; request: PendingAssistantRequest }
  /** The server has the question, but the conversation could not be read since. */
  | { state: 'unread'; conversationId: string };

export interface TurnState {
  turn: Turn;
  draft: QuestionDraft;
  error?: string;
}

export type TurnMove =
  | { type: 'asked'; request: PendingAssistantRequest }
  | { type: 'answered' }
  | { type: 'arrived'; conversationId: string; error: string }
  /** Without an error, the question never reached the server. */
  | { type: 'refused'; error?: string }
  | { type: 'outcomeUnknown'; error?: string }
  /** An open question of the last run was found on the device. */
  | { type: 'restored'; request: PendingAssistantRequest };

export const FREE: TurnState = { turn: { state: 'free' }, draft: NO_DRAFT };

/** What becomes of a question. Whatever happens to it, its words stand in a turn, in the conversation or in the draft. */
export function moveTurn({ turn, draft }: TurnState, move: TurnMove): TurnState {
  const open = turn.state === 'asked' || turn.state === 'unknown' ? turn.request : undefined;
  switch (move.type) {
    case 'asked':
      return { turn: { state: 'asked', request: move.request }, draft };
    case 'answered':
      return { turn: FREE.turn, draft };
    case 'arrived':
      return { turn: { state: 'unread', conversationId: move.conversationId }, draft, error: move.error };
    case 'refused':
      return { turn: FREE.turn, draft: withQuestion(draft, open), error: move.error };
    case 'outcomeUnknown':
      return { turn: open ? { state: 'unknown', request: open } : turn, draft, error: move.error };
    case 'restored': {
      const isOther = open?.clientRequestId !== move.request.clientRequestId;
      if (!isOther && turn.state === 'asked') return { turn, draft };
      return {
        turn: { state: 'unknown', request: move.request },
        draft: isOther ? withQuestion(draft, open) : draft,
      };
    }
  }
}

/** Puts a question back into the composer, before what was typed since. */
export function withQuestion(draft: QuestionDraft, question?: QuestionDraft): QuestionDraft {
  if (!question) return draft;
  return {
    text: [question.text, draft.text].filter(Boolean).join('\n'),
    image: draft.image ?? question.image,
  };
}
