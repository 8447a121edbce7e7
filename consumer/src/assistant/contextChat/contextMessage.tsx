import { ASSISTANT_NAME, type ChatListMessage, Stack, ThemedText } from '@marevo/ui';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import type { ShopAssistantBlockContext } from '../blocks/BlockContext';
import { BlockRenderer } from '../blocks/BlockRenderer';

/** A message of the assistant's conversation, as the list shows it. */
export function contextMessage(message: ShopAssistantMessage, ctx: ShopAssistantBlockContext): ChatListMessage {
  const { message_id: id, direction, blocks, sent_at: createdAt = '' } = message;
  const text = message.text ?? '';
  return {
    id,
    author: direction === 'INBOUND' ? 'me' : 'them',
    senderLabel: ASSISTANT_NAME,
    text,
    createdAt,
    body: blocks?.length ? (
      <Stack gap={3}>
        {text !== '' && <ThemedText selectable>{text}</ThemedText>}
        {blocks.map((block, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of an answer never change their places
          <BlockRenderer key={index} block={block} ctx={ctx} />
        ))}
      </Stack>
    ) : (
      text
    ),
  };
}
