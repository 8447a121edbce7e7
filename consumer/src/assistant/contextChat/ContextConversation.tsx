/*
 * Shows a conversation tied to one order or refund: header, messages and a footer with the message
 * box. useContextTalk owns the thread, the draft and the sending, while this component turns its
 * messages into list entries and its failures into alerts. The context's type sets the wording and
 * decides whether the order can be opened. The footer is rendered in every loading state, so the
 * draft remains visible while the thread loads or fails.
 */
import {
  ASSISTANT_NAME,
  Avatar,
  Button,
  ChatComposer,
  ConversationHeader,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  MessageList,
  TOKENS,
  TypingIndicator,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { serverMessage } from '../../api/serverMessage';
import { ConversationFooter } from '../../chats/ConversationFooter';
import { useBackToChats } from '../../chats/useBackToChats';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { DRAFT_WAITS } from '../talk/useWaitingDrafts';
import { contextMessage } from './contextMessage';
import type { ContextChatParams } from './resolvedContext';
import { useContextTalk } from './useContextTalk';

/** The customer asks about one order or refund, and the assistant sees nothing else. */
export function ContextConversation({ context }: { context: ContextChatParams }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { thread, messages, view, setDraft, busy, sendText, ctx, hasWaitingDraft } = useContextTalk(context);
  // The draft and the failed question are kept apart, as the customer may already be typing
  // something else. "Try again" resends the failed turn's text, not what is in the box.
  const { draft, failed } = view;
  const onBack = useBackToChats();
  // Building the entries creates elements for the answer blocks, so it is repeated only when the
  // messages or ctx change. A ctx that were new on each render would defeat this.
  const shown = useMemo(() => messages.map((message) => contextMessage(message, ctx)), [messages, ctx]);
  // The context has just two types, so anything that is not an order is a refund.
  const isOrder = context.contextType === 'ORDER';
  const subject = isOrder ? 'order' : 'refund';
  // The context id is an order id only for an ORDER context. The button that calls this is
  // therefore hidden for refunds, whose id would lead to the wrong screen.
  const openOrder = () => navigation.navigate('OrderDetail', { orderId: context.contextId });
  // Loaded data is tested before the error is shown: once there are messages, a later failed load
  // doesn't replace them with the error. LoadError is left for a thread that is no longer pending
  // and has no data.
  return (
    <>
      <ConversationHeader
        title={context.label}
        subtitle={`${ASSISTANT_NAME} · about this ${subject} only`}
        avatar={<Avatar name={ASSISTANT_NAME} kind="assistant" size={36} />}
        onBack={onBack}
        actions={
          isOrder && (
            <Button size="sm" variant="secondary" icon="package" onPress={openOrder}>
              Open order
            </Button>
          )
        }
      />
      {thread.isPending ? (
        <LoadingSkeleton rows={4} label="Loading the conversation" style={styles.loading} />
      ) : thread.data ? (
        <MessageList
          messages={shown}
          empty={
            <EmptyState
              compact
              icon="assistant"
              title={`Ask anything about this ${subject}.`}
              description="Marevo AI can see this one order and its updates. It never changes it for you."
            />
          }
          trailing={busy && <TypingIndicator label="Looking…" />}
        />
      ) : (
        <LoadError {...failureOf(thread)} title="Could not load this conversation." />
      )}
      <ConversationFooter
        composer={
          <ChatComposer
            label={`Ask about this ${subject}`}
            placeholder="Type your question"
            value={draft}
            onChangeText={setDraft}
            onSend={() => sendText(draft)}
            busy={busy}
          />
        }
      >
        {hasWaitingDraft && <InlineAlert>{DRAFT_WAITS}</InlineAlert>}
        {failed && (
          <InlineAlert tone="alert" action={{ label: 'Try again', onPress: () => sendText(failed.turn.text ?? '') }}>
            {serverMessage(failed.error, 'Could not send. Try again.')}
          </InlineAlert>
        )}
      </ConversationFooter>
    </>
  );
}

/**
 * Lets the skeleton fill the space between header and footer, which keeps the message box at the
 * bottom while loading.
 */
const styles = StyleSheet.create({ loading: { flex: 1, padding: TOKENS.space[4] } });
