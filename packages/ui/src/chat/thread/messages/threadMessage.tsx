/*
 * Builds the list item for a message that the server holds, and decides which messages open a new
 * context. The caller asks `startsContext` with the message and the one before it, and passes
 * `context` to `threadMessage` only when the answer is true. Without photos and context the body
 * stays a plain string.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOKENS } from '../../../theme/tokens';
import type { ChatListMessage } from '../../conversation/messages/chatListMessage';
import { MessageText } from '../../conversation/messages/MessageText';
import type { HumanChatMessage } from '../../humanChatThread';
import { MessagePhotos } from '../../photos/MessagePhotos';
import type { PhotoCalls } from './usePhotoCalls';

interface ThreadMessageOptions {
  counterpart: string;
  photoCalls: PhotoCalls;
  comfortable: boolean;
  /** Stands above everything else in the bubble. */
  context?: ReactNode;
}

/** A message of the server, as the list shows it. */
export function threadMessage(
  message: HumanChatMessage,
  { counterpart, photoCalls, comfortable, context }: ThreadMessageOptions,
): ChatListMessage {
  const { message_id: id, body, created_at: createdAt, mine, status } = message;
  const photos = message.photos ?? [];
  // Each status other than `READ` counts as sent. The result is used for the user's own messages
  // only; those of the other side get no state.
  const state = status === 'READ' ? 'read' : 'sent';
  return {
    id,
    author: mine ? 'me' : 'them',
    senderLabel: counterpart,
    text: body || (photos.length > 0 ? 'Photo' : ''),
    createdAt,
    state: mine ? state : undefined,
    body:
      photos.length > 0 || context ? (
        <View style={styles.content}>
          {context}
          <MessagePhotos photos={photos} mine={mine} {...photoCalls} />
          {body !== '' && <MessageText comfortable={comfortable}>{body}</MessageText>}
        </View>
      ) : (
        body
      ),
  };
}

/** Whether a message is about something else than the one before it. */
export function startsContext(message: HumanChatMessage, before?: HumanChatMessage): boolean {
  const { product_context: product, order_context: order } = message;
  // A message without product and order never opens a context, but it does end one. With messages
  // about product A, A, nothing and A, the first and the fourth return true: the fourth is
  // compared with the third, which had no product.
  if (!product && !order) return false;
  return (
    before === undefined ||
    message.product_id !== before.product_id ||
    message.order_id !== before.order_id ||
    Boolean(product) !== Boolean(before.product_context) ||
    Boolean(order) !== Boolean(before.order_context)
  );
}

const styles = StyleSheet.create({ content: { gap: TOKENS.space[2] } });
