import {
  Avatar,
  ChatComposer,
  ConversationHeader,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  MessageList,
  ThemedText,
  TOKENS,
  useNetworkStatus,
} from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { askSupport, getSupportConversation } from '../../api/calls/support';
import { caseStatusText, SUPPORT_COPY } from '../../texts/supportTexts';
import { ConversationFooter } from '../ConversationFooter';
import { POLL_MS } from '../chatsQuery';
import { supportRecord, useLastConversation } from './halfWritten';
import { SupportCaseStrip } from './SupportCaseStrip';
import { supportMessage } from './supportMessage';
import { useSupportMessage } from './useSupportMessage';

interface SupportConversationProps {
  conversationId: string;
  onBack?: () => void;
}

/** The customer's conversation with the support: an assistant, and a person when needed. */
export function SupportConversation({ conversationId, onBack }: SupportConversationProps) {
  const isShown = useIsFocused();
  const conversation = useQuery({
    queryKey: ['support-thread', conversationId],
    queryFn: () => getSupportConversation(conversationId),
    refetchInterval: isShown && POLL_MS.conversation,
  });
  const { data, error } = conversation;
  const messages = useMemo(() => data?.messages.map((one) => supportMessage(one)) ?? [], [data?.messages]);
  const last = useLastConversation();
  const message = useSupportMessage(supportRecord(conversationId), {
    query: conversation,
    send: (text) => askSupport({ text, conversationId }),
  });
  const isMissing = error instanceof ApiError && error.status === 404;
  const isThere = data !== undefined;
  const keepWords = useEffectEvent((isGone: boolean) => {
    const { conversationId: lastId, words } = last.values;
    if (isGone && lastId === conversationId) last.change({ conversationId: '', words: message.draft });
    if (!isGone && words && !message.draft) {
      message.setDraft(words);
      last.change({ conversationId, words: '' });
    }
  });
  useEffect(() => {
    if (isMissing || isThere) keepWords(isMissing);
  }, [isMissing, isThere]);
  const failure = message.work.failureOf();
  const { online } = useNetworkStatus();

  if (conversation.isLoading) {
    return <LoadingSkeleton rows={5} label="Loading the conversation" style={styles.loading} />;
  }
  const status = data?.case ? caseStatusText(data.case.status) : 'Support assistant, with a person when needed';
  const header = (
    <ConversationHeader
      title="Marevo Support"
      subtitle={data && status}
      avatar={<Avatar name="Marevo Support" kind="support" size={36} />}
      onBack={onBack}
    />
  );
  if (!data) {
    return (
      <>
        {header}
        {isMissing ? (
          <EmptyState tone="alert" icon="support" title="This conversation was not found." />
        ) : (
          <LoadError {...failureOf(conversation)} title="Could not load this conversation." />
        )}
      </>
    );
  }
  return (
    <>
      {header}
      {data.case && <SupportCaseStrip {...data.case} />}
      <MessageList
        messages={messages}
        empty={
          <EmptyState
            compact
            icon="support"
            title="Tell us what happened and we will help."
            description={SUPPORT_COPY.prompt}
          />
        }
        trailing={message.isSending && <Sending />}
      />
      <ConversationFooter
        composer={
          <ChatComposer
            label="Message"
            placeholder="Describe what happened"
            sendLabel={SUPPORT_COPY.send}
            value={message.draft}
            onChangeText={(text) => {
              last.change({ conversationId });
              message.setDraft(text);
            }}
            onSend={message.send}
            busy={message.work.busy}
            lockInput={message.isSending}
            disabled={!online}
          />
        }
      >
        {!online && <InlineAlert>You're offline. Support messages send only when you're back online.</InlineAlert>}
        {failure && <InlineAlert tone="alert">{failure}</InlineAlert>}
      </ConversationFooter>
    </>
  );
}

function Sending() {
  return (
    <ThemedText variant="caption" tone="muted" accessibilityLiveRegion="polite" style={styles.sending}>
      Sending… (not sent until support receives it)
    </ThemedText>
  );
}

const styles = StyleSheet.create({
  loading: { padding: TOKENS.space[4] },
  sending: { marginTop: TOKENS.space[2], textAlign: 'right' },
});
