import { enqueueOfflineAction, isOnline, registerOfflineReplayHandler, startOfflineQueue } from '@marevo/ui';
import { assistantTurn, type ConversationContext, markAssistantThreadRead } from '../../api/calls/assistant';

/** The words could not be kept on the phone, and nothing was sent. */
export class DraftNotKeptError extends Error {
  override readonly name = 'DraftNotKeptError';
}

/** Where a question is asked: about an order or refund, or in a conversation. */
export interface AskedIn {
  context?: ConversationContext | null;
  conversationId?: string;
}

/** Without a connection, keeps a typed question on the phone, to be asked later. Returns whether it did. */
export async function saveDraftIfOffline(
  draftId: string,
  text: string,
  { context = null, conversationId }: AskedIn,
): Promise<boolean> {
  if (isOnline()) return false;
  const place = !context && conversationId ? { conversationId } : {};
  try {
    await enqueueOfflineAction({ kind: 'SEND_CHAT_DRAFT', draftId, text, context, ...place });
  } catch {
    throw new DraftNotKeptError('Message not saved. Try again.');
  }
  return true;
}

// A draft has the id of its turn, so a question that reaches the server twice is answered once.
registerOfflineReplayHandler('SEND_CHAT_DRAFT', ({ draftId, text, context, conversationId }) =>
  assistantTurn({ clientMessageId: draftId, text, context: context ?? undefined, conversationId }),
);
registerOfflineReplayHandler('MARK_READ', ({ conversationId }) => markAssistantThreadRead(conversationId));

/** Sends what waits on the phone, now and whenever the connection comes back. For a customer who is signed in. */
export const startConsumerOfflineSync = (): Promise<void> => startOfflineQueue();
