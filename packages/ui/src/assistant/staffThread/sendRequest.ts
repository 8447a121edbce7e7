import type { AssistantApi } from '../../chat/assistantApi';
import { isPermanentSendFailure } from '../../chat/isPermanentSendFailure';
import { failureText, lostQuestionText } from './failureText';
import type { PendingAssistantRequest } from './pendingAssistantRequest';
import type { RequestJournal } from './requestJournal';
import type { TurnMove } from './turnState';

interface Answer {
  type: 'answer';
  conversationId: string;
  text: string;
}

const NOT_SAVED = 'Could not save the AI request. Free storage and retry.';
const SIGNED_OVER = 'Session changed. Open Chat again.';

/** Sends a question once, after it was saved, and tells what became of it. */
export async function sendRequest(
  api: AssistantApi,
  journal: RequestJournal,
  request: PendingAssistantRequest,
): Promise<Answer | Extract<TurnMove, { type: 'refused' | 'outcomeUnknown' }>> {
  try {
    await journal.save(request);
  } catch {
    return { type: 'outcomeUnknown', error: NOT_SAVED };
  }
  if (!journal.valid()) return { type: 'outcomeUnknown', error: SIGNED_OVER };

  const { text, image, clientRequestId, conversationId, newConversation } = request;
  try {
    const answer = await api.turn({
      text,
      clientRequestId,
      ...(conversationId && { conversationId }),
      ...(newConversation && { newConversation }),
      ...(image && { image: { image_base64: image.base64, media_type: image.mediaType } }),
    });
    await journal.remove(request);
    return { type: 'answer', conversationId: answer.conversation_id, text: answer.text };
  } catch (error) {
    if (!isPermanentSendFailure(error)) return { type: 'outcomeUnknown', error: lostQuestionText(error) };
    await journal.remove(request);
    return { type: 'refused', error: failureText(error) };
  }
}
