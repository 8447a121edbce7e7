/*
 * Merges the messages read from the server with the unsent ones of the same thread into one list.
 * On each new read, the chat first settles the unsent messages that the thread already includes;
 * then, when online, the lost ones are repeated. Read messages always come first and unsent ones
 * follow, with retry or remove actions depending on their delivery state.
 */
import { type ChatListMessage, EmptyState, MessageList, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useEffect, useLayoutEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { reportMerchantPhoto } from '../../api/calls/messages';
import { merchantMessage, pendingMessage } from './merchantMessage';
import type { MerchantThread } from './merchantQueries';
import type { PendingMerchantMessage } from './UnsentMerchantChat';
import { useUnsentMerchantChat } from './useUnsentMerchantChat';

interface MerchantMessagesProps {
  threadId: string;
  /** The shop's name. */
  shop: string;
  thread: MerchantThread;
}

/** All messages of the conversation, read and unsent. */
export function MerchantMessages({ threadId, shop, thread }: MerchantMessagesProps) {
  const { chat, messages: unsent, retry, repeatLost } = useUnsentMerchantChat(threadId);
  const { online } = useNetworkStatus();

  // Runs before the next frame, so that no message shows both as read and as unsent.
  useLayoutEffect(() => chat.settle(thread.includes), [chat, thread.includes]);

  // Something new has been read, maybe a message that counts as not sent.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `thread.messages` stands for the news
  useEffect(() => {
    // Coming back online triggers this as well, since `online` is a dependency.
    if (online) repeatLost();
  }, [thread.messages, online, repeatLost]);

  // Kept apart from the merged list, so a change in an unsent message doesn't convert the whole
  // thread again. `previous` is undefined for the first message.
  const read = useMemo(() => {
    const onReportPhoto = (photoId: string, reason: string) => reportMerchantPhoto(threadId, { photoId, reason });
    return thread.messages.map((message, index, all) =>
      merchantMessage(message, { shop, previous: all[index - 1], onReportPhoto }),
    );
  }, [thread.messages, shop, threadId]);

  const messages = useMemo(() => {
    // A plain failure without a reason can be retried but not removed. A forbidden message can be
    // removed but not retried. A failure with a reason offers both, though retrying needs a
    // connection.
    const actionsFor = ({ cid, delivery }: PendingMerchantMessage): Pick<ChatListMessage, 'onRetry' | 'remove'> => {
      // A reason means that the failure was explained, unlike a lost answer, after which the
      // message may have arrived; removing such a message could hide one that the shop has.
      const isRefused =
        delivery.state === 'forbidden' || (delivery.state === 'failed' && delivery.reason !== undefined);
      // Removal uses the same `settle` as above, here with just the one id.
      return {
        onRetry: delivery.state === 'failed' && online ? () => retry(cid) : undefined,
        remove: isRefused ? { label: 'Remove not sent', onPress: () => chat.settle([cid]) } : undefined,
      };
    };
    return [...read, ...unsent.map((message) => pendingMessage(message, actionsFor(message)))];
  }, [read, unsent, chat, online, retry]);

  return (
    <MessageList
      testID="merchant-messages"
      messages={messages}
      intro={
        <ThemedText variant="caption" tone="muted" style={styles.intro}>
          Keep chats and payments in Marevo. Messages with phone numbers, emails, social media or payment details, or
          offers to pay outside the app, are not sent.
        </ThemedText>
      }
      empty={
        <EmptyState
          compact
          icon="chats"
          title="Ask the merchant anything about its products or your order."
          description="The merchant sees you as “Customer”, never your name or number."
        />
      }
    />
  );
}

const styles = StyleSheet.create({ intro: { alignSelf: 'center', maxWidth: 360, textAlign: 'center' } });
