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
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { askSupport } from '../../api/calls/support';
import { caseStatusText, SUPPORT_COPY } from '../../texts/supportTexts';
import { ConversationFooter } from '../ConversationFooter';
import { POLL_MS } from '../chatsQuery';
import { SupportCaseStrip } from './SupportCaseStrip';
import { draftKeyOf } from './SupportDraft';
import { supportMessage } from './supportMessage';
import { supportThreadQuery, useSupportMessage } from './useSupportMessage';

interface SupportConversationProps {
  conversationId: string;
  onBack?: () => void;
}

/** The customer's conversation with the support: an assistant, and a person when needed. */
export function SupportConversation({ conversationId, onBack }: SupportConversationProps) {
  const isShown = useIsFocused();
  const conversation = useQuery({
    ...supportThreadQuery(conversationId),
    refetchInterval: isShown && POLL_MS.conversation,
  });
  const { data, error } = conversation;
  const messages = useMemo(() => data?.messages.map((one) => supportMessage(one)) ?? [], [data?.messages]);
  const message = useSupportMessage({
    draftKey: draftKeyOf(conversationId),
    conversation: supportThreadQuery(conversationId),
    post: (text) => askSupport({ text, conversationId }),
  });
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
    const isMissing = error instanceof ApiError && error.status === 404;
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
        trailing={message.busy && <Sending />}
      />
      <ConversationFooter
        composer={
          <ChatComposer
            label="Message"
            placeholder="Describe what happened"
            sendLabel={SUPPORT_COPY.send}
            value={message.draft}
            onChangeText={message.setDraft}
            onSend={() => void message.send()}
            busy={message.busy}
            lockInput={message.busy}
            disabled={!online}
          />
        }
      >
        {!online && <InlineAlert>You're offline. Support messages send only when you're back online.</InlineAlert>}
        {message.error && <InlineAlert tone="alert">{message.error}</InlineAlert>}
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
