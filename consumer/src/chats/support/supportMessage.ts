import type { ChatListMessage } from '@marevo/ui';
import type { SupportConversationRecord } from '../../api/calls/support';

type SupportMessage = SupportConversationRecord['messages'][number];

/** A message of the conversation, as the list shows it. */
export function supportMessage(
  { message_id: id, from, body, created_at: createdAt }: SupportMessage,
  assistant = 'Support assistant',
): ChatListMessage {
  if (from === 'you') return { id, author: 'me', body, createdAt, state: 'sent' };
  const author = from === 'system' ? 'system' : 'them';
  const senderLabel = from === 'support' ? 'Support' : from === 'assistant' ? assistant : 'Marevo';
  return { id, author, senderLabel, body, createdAt };
}
