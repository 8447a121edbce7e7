/*
 * Lays out a conversation with a shop: header, notices, subject, messages and footer. The thread
 * and its state are separate queries, both polled while the screen has focus; the thread feeds the
 * message list, and the state feeds the notice, the warning and the photo gate. The list and the
 * footer get the same `threadId`, through which they share the unsent messages.
 */
import { Avatar, ConversationHeader, LoadingSkeleton, MerchantChatNotice, QueryState, TOKENS } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { merchantProfileQuery } from '../../shared/merchantProfile';
import { VisitStoreLink } from '../../shared/VisitStoreLink';
import { POLL_MS } from '../chatsQuery';
import { MerchantFooter } from './MerchantFooter';
import { MerchantMessages } from './MerchantMessages';
import { MerchantWarning } from './MerchantWarning';
import { MessageSubject, type MessageSubjectProps } from './MessageSubject';
import { merchantStateQuery, merchantThreadQuery } from './merchantQueries';
import { useMerchantReadMark } from './useMerchantReadMark';

interface MerchantConversationProps extends MessageSubjectProps {
  threadId: string;
  /** The shop's name, when it is known. */
  title?: string;
  merchantId?: string;
  /** The product is a spare part: offers the usual questions about one. */
  parts?: boolean;
  onBack?: () => void;
}

/** The customer's conversation with one shop. */
export function MerchantConversation({
  threadId,
  title,
  merchantId = '',
  parts = false,
  onBack,
  ...subject
}: MerchantConversationProps) {
  const isShown = useIsFocused();
  // `false` stops both polls when the screen loses focus.
  const refetchInterval = isShown && POLL_MS.conversation;
  const thread = useQuery({ ...merchantThreadQuery(threadId), refetchInterval });
  const state = useQuery({ ...merchantStateQuery(threadId), refetchInterval });
  // Asked only when no title came along and there is a shop to ask about; otherwise the name is
  // already known or can't be looked up.
  const profile = useQuery({ ...merchantProfileQuery(merchantId), enabled: !title && merchantId !== '' });
  // The count is undefined until the thread has been read, and changes as messages arrive.
  useMerchantReadMark(threadId, thread.data?.messages.length);

  // `||` rather than `??`, so that an empty title also falls through to the profile's name.
  const shop = title || profile.data?.business_name || 'Merchant';
  const warning = state.data?.merchant_blocked_warning;
  const { productId, orderId } = subject;
  // The newest message that has an order decides: for orders A, none, B, none this gives B. It
  // goes to `MessageSubject` alone and not to the footer, so it never becomes the order of the
  // next message.
  const earlierOrderId = thread.data?.messages.filter(({ order_id }) => order_id).at(-1)?.order_id;
  return (
    <>
      <ConversationHeader
        title={shop}
        subtitle="Merchant"
        avatar={<Avatar name={shop} kind="merchant" size={36} />}
        onBack={onBack}
        actions={<VisitStoreLink merchantId={merchantId} merchantName={shop} />}
      />
      <MerchantChatNotice text={state.data?.notice} />
      {warning && <MerchantWarning threadId={threadId} text={warning.text} />}
      <MessageSubject {...subject} earlierOrderId={earlierOrderId} />
      <View style={styles.body}>
        <QueryState
          query={thread}
          skeleton={<LoadingSkeleton rows={5} label="Loading the chat" style={styles.loading} />}
          errorTitle="Could not load this chat."
        >
          {(data) => <MerchantMessages threadId={threadId} shop={shop} thread={data} />}
        </QueryState>
      </View>
      <MerchantFooter
        threadId={threadId}
        productId={productId}
        orderId={orderId}
        photoGate={state.data?.photos}
        offersQuestions={parts && !!productId && !orderId}
        isStale={thread.isError || state.isError}
      />
    </>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  loading: { padding: TOKENS.space[4] },
});
