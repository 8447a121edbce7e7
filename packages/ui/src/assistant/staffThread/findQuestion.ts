import type { AssistantApi } from '../../chat/assistantApi';
import { isPermanentSendFailure } from '../../chat/isPermanentSendFailure';
import { placeOfSent } from '../../writes/records/placeOfSent';
import { type ConversationPage, findGeneralConversation, readConversation } from './conversationPage';
import type { PendingAssistantRequest } from './pendingAssistantRequest';

/**
 * Whether a question stands in its conversation, and whether something was said since. A question that opens a new
 * conversation is never found: nobody knows yet which conversation that is.
 */
export function findQuestion(
  { text, image, after, conversationId, newConversation }: PendingAssistantRequest,
  page: Pick<ConversationPage, 'conversationId' | 'messages'>,
): 'absent' | 'waiting' | 'answered' {
  const isElsewhere = conversationId ? conversationId !== page.conversationId : newConversation;
  if (isElsewhere || after === undefined) return 'absent';
  // With a photo, the server may add words of its own to the question.
  const isQuestion = (said: string) => (image ? said.startsWith(text) : said.trim() === text.trim());
  const place = placeOfSent(page.messages, {
    after,
    idOf: ({ id }) => id,
    isIt: (message) => message.direction === 'INBOUND' && isQuestion(message.text),
  });
  if (place < 0) return 'absent';
  return place === page.messages.length - 1 ? 'waiting' : 'answered';
}

/** Reads the conversation in which a question would stand. Returns it only if the question is there. */
export async function lookForQuestion(
  api: AssistantApi,
  request: PendingAssistantRequest,
): Promise<ConversationPage | undefined> {
  try {
    const id = request.conversationId ?? (await findGeneralConversation(api));
    const page = id ? await readConversation(api, id) : undefined;
    return page && findQuestion(request, page) !== 'absent' ? page : undefined;
  } catch (error) {
    // The conversation is gone: the question is sent again, and refused for the same reason.
    if (isPermanentSendFailure(error)) return undefined;
    throw error;
  }
}
