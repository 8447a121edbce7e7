/*
 * Builds the list item for a message that the server has not confirmed. `pendingMessage`
 * translates the delivery state through `STATES`, takes the actions from its caller and picks the
 * form of the body: a plain string, or `PendingContent` when there are photos or a reason to draw.
 * Nothing is remembered here, so each change of the delivery needs a new call.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { TOKENS } from '../../../theme/tokens';
import type { ChatListMessage, MessageState } from '../../conversation/messages/chatListMessage';
import { MessageText } from '../../conversation/messages/MessageText';
import { photoData } from '../../photos/photoData';
import type { Delivery, OutgoingMessage } from '../unsent/outgoingMessage';

/** What the user can do about an unsent message at this moment. */
export type PendingActions = Pick<ChatListMessage, 'onRetry' | 'onEdit' | 'remove'>;

/**
 * Six delivery states become four list states. `refused` looks like `failed` and `removing` like
 * `sending`, so a refusal is told apart only by its reason and by the actions passed in. The
 * `Record` type makes a new delivery state without an entry a type error.
 */
const STATES: Record<Delivery['state'], MessageState> = {
  queued: 'queued',
  sending: 'sending',
  sent: 'sent',
  failed: 'failed',
  refused: 'failed',
  removing: 'sending',
};

/** A message that the server has not confirmed, as the list shows it. */
export function pendingMessage(
  message: OutgoingMessage,
  actions: PendingActions,
  comfortable: boolean,
): ChatListMessage {
  const { cid, body, createdAt, photos, delivery } = message;
  // `in` asks whether the delivery has the key, not whether it holds a text. A delivery with an
  // undefined reason is therefore drawn by `PendingContent` too, just without the reason line.
  const hasMore = photos.length > 0 || 'reason' in delivery;
  return {
    id: cid,
    author: 'me',
    text: body || 'Photo',
    createdAt,
    state: STATES[delivery.state],
    body: hasMore ? <PendingContent message={message} comfortable={comfortable} /> : body,
    ...actions,
  };
}

interface PendingContentProps {
  message: OutgoingMessage;
  comfortable: boolean;
}

function PendingContent({ message: { body, photos, delivery }, comfortable }: PendingContentProps) {
  const reason = 'reason' in delivery && delivery.reason;
  const photoState = 'reason' in delivery ? 'not sent' : 'sending';
  return (
    <View style={styles.content}>
      {photos.length > 0 && (
        <View style={styles.photos}>
          {photos.map((photo, index) => (
            <Image
              // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be there twice
              key={index}
              accessible
              accessibilityLabel={`Photo ${index + 1} ${photoState}`}
              source={{ uri: photoData(photo) }}
              resizeMethod="resize"
              style={styles.photo}
            />
          ))}
        </View>
      )}
      {body !== '' && <MessageText comfortable={comfortable}>{body}</MessageText>}
      {reason && (
        <ThemedText variant="bodySmall" tone="alert">
          {reason}
        </ThemedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: TOKENS.space[2] },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[1] },
  photo: { width: 72, height: 72, borderRadius: TOKENS.radius.md },
});
