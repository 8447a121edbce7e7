/*
 * Draws one message of the conversation: the customer's words as a bubble, or the assistant's text
 * followed by its blocks. A block gets the context shared by the conversation with its own key
 * worked in, which decides whether it is live, whether it is already confirmed and which proposal
 * a cancellation belongs to.
 */
import { AssistantAuthor, ChatBubble, SpokenOnArrival, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import { BlockRenderer } from '../blocks/BlockRenderer';
import { PersonalItemResults } from './PersonalItemResults';
import { blockKey } from './threadFacts';
import type { BaseContext } from './useShopTalk';

interface MessageProps {
  message: ShopAssistantMessage;
  baseCtx: BaseContext;
  /** The parts that can still be acted on. */
  live: ReadonlySet<string>;
}

/** What a tap on an answer leaves in the conversation, such as "[add_item]". */
const TRACE_OF_TAP = /^\[[a-z_]+\]$/;

/** A message of the customer or an answer of the assistant. Words alone are drawn once, whatever goes on around them. */
export const Message = memo(function Message({ message, baseCtx, live }: MessageProps) {
  const { message_id: id, direction, text, blocks } = message;
  if (direction === 'INBOUND') {
    // A tap that left "[add_item]" draws nothing, while "[Add item]" would stay a bubble, since
    // the pattern takes no capitals or spaces.
    if (!text || TRACE_OF_TAP.test(text)) return null;
    return (
      <View style={styles.row}>
        <ChatBubble mine>{text}</ChatBubble>
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <AssistantAuthor />
      <Stack gap={4}>
        {text ? (
          <SpokenOnArrival id={id}>
            <ThemedText selectable>{text}</ThemedText>
          </SpokenOnArrival>
        ) : null}
        {blocks?.map((block, index) => {
          // Message "7" gives its first block the key "7:0". `liveKeys` builds its keys with the
          // same function, so the lookups below match.
          const key = blockKey(message, index);
          if (block?.type === 'used_results') return <PersonalItemResults key={key} block={block} />;
          const ctx = {
            ...baseCtx,
            requestCancel: (orderLineId: string, amount: string) => baseCtx.requestCancel(key, orderLineId, amount),
            busy: baseCtx.busy || baseCtx.confirmed.has(key),
            isLive: live.has(key),
          };
          return <BlockRenderer key={key} block={block} ctx={ctx} />;
        })}
      </Stack>
    </View>
  );
}, showsTheSame);

/**
 * Returning true skips the redraw. The comparison is by identity, so a context rebuilt without
 * need would redraw the messages that have blocks.
 */
function showsTheSame(one: MessageProps, other: MessageProps): boolean {
  const isContextSame = one.baseCtx === other.baseCtx && one.live === other.live;
  return one.message === other.message && (isContextSame || !one.message.blocks?.length);
}

const styles = StyleSheet.create({ row: { paddingTop: TOKENS.space[4] } });
