/*
 * Turns messages read from the server and messages still pending on the device into the one shape
 * that the message list takes. Both carry plain `text` beside the `body` that is drawn, so that
 * photos without words still have a text.
 */
import { type ChatListMessage, countOf, MessagePhotos, shortOrderNumber, ThemedText } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MerchantChatMessage } from '../../api/calls/messages';
import type { PendingMerchantMessage } from './UnsentMerchantChat';

interface MessageOptions {
  /** The shop's name. */
  shop: string;
  /** The message before it. */
  previous?: MerchantChatMessage;
  onReportPhoto: ComponentProps<typeof MessagePhotos>['onReport'];
}

/** A message of the server, as the list shows it. */
export function merchantMessage(
  message: MerchantChatMessage,
  { shop, previous, onReportPhoto }: MessageOptions,
): ChatListMessage {
  const { message_id: id, mine, body, created_at: createdAt } = message;
  const photos = message.photos ?? [];
  // Compared with the label of the message before, so that a run is labelled once: for messages
  // about orders A, A and B, the first and the third get a label.
  const context = contextOf(message);
  return {
    id,
    author: mine ? 'me' : 'them',
    senderLabel: shop,
    text: spokenText(body, photos),
    createdAt,
    state: mine ? 'sent' : undefined,
    context: context === contextOf(previous) ? undefined : context,
    body:
      photos.length > 0 ? (
        <View style={styles.content}>
          <MessagePhotos photos={photos} mine={mine} onReport={onReportPhoto} />
          {body !== '' && <ThemedText selectable>{body}</ThemedText>}
        </View>
      ) : (
        body
      ),
  };
}

/** A message that the server has not confirmed. */
export function pendingMessage(
  { cid, body, photos, createdAt, delivery }: PendingMerchantMessage,
  actions: Pick<ChatListMessage, 'onRetry' | 'remove'>,
): ChatListMessage {
  // Is false without photos, so that the filter below drops it, as it drops an empty body. Two
  // photos with 'Hello' give the count on one line and 'Hello' on the next.
  const count = photos.length > 0 && countOf(photos.length, 'photo');
  const shown = [count, body].filter(Boolean).join('\n');
  // Only a definite refusal can bring words. After a lost answer the reason is undefined, and the
  // message shows without an explanation.
  const reason = delivery.state === 'failed' && delivery.reason;
  // The list gets `forbidden` as `failed`. What sets the two apart for the customer has to come in
  // through `actions`.
  return {
    id: cid,
    author: 'me',
    text: spokenText(body, photos),
    createdAt,
    state: delivery.state === 'forbidden' ? 'failed' : delivery.state,
    body: reason ? (
      <View style={styles.content}>
        <ThemedText selectable>{shown}</ThemedText>
        <ThemedText variant="bodySmall" tone="alert">
          {reason}
        </ThemedText>
      </View>
    ) : (
      shown
    ),
    ...actions,
  };
}

const spokenText = (body: string, photos: readonly unknown[]) => body || (photos.length > 0 ? 'Photo' : '');

/**
 * An order goes before a product when a message has both. No message, as before the first one,
 * gives no label.
 */
function contextOf(message?: MerchantChatMessage): string | undefined {
  if (message?.order_id) return `Order ${shortOrderNumber(message.order_id)}`;
  return message?.product_id ? 'About a product' : undefined;
}

const styles = StyleSheet.create({ content: { gap: 8 } });
