import type { ChatListMessage } from '@marevo/ui';
import type { SupportConversationRecord } from '../../api/calls/support';

type SupportMessage = SupportConversationRecord['messages'][number];

const SENDERS: Partial<Record<string, string>> = { support: 'Support', assistant: 'Support assistant' };

/** A message of the conversation, as the list shows it. */
export function supportMessage({ message_id: id, from, body, created_at: createdAt }: SupportMessage): ChatListMessage {
  if (from === 'you') return { id, author: 'me', body, createdAt, state: 'sent' };
  const author = from === 'system' ? 'system' : 'them';
  return { id, author, senderLabel: SENDERS[from] ?? 'Marevo', body, createdAt };
}
