/*
 * Draws the whole conversation: header with options, the item, the messages, and a footer for
 * writing. The screen calls `useUsedChat` once and hands the same object to the options and the
 * footer, so reading, sending, blocking and reporting share one state. What has been read stays on
 * the page when a later read fails. The footer then decides from the thread and the connection
 * whether the box, a warning or the ready questions appear.
 */
import {
  ChatComposer,
  ConversationHeader,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import { ConversationFooter } from '../../chats/ConversationFooter';
import { motorChatChoices } from '../../chats/merchant/motorChatChoices';
import { QuestionChoices } from '../../chats/merchant/QuestionChoices';
import { PeopleMessages } from '../../chats/people/PeopleMessages';
import { useBackToChats } from '../../chats/useBackToChats';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { ChatOptions } from './ChatOptions';
import { ItemStrip } from './ItemStrip';
import { type UsedChat, useUsedChat } from './useUsedChat';

/** The buyer and the seller of a thing write to each other. */
export function PersonalItemChat({ route: { params } }: ConsumerScreenProps<'C2cChat'>) {
  const onBack = useBackToChats();
  const used = useUsedChat(params.threadId);
  const { data: history, isError, isPending, online, earlier } = used.chat;
  // An empty name also becomes 'Chat', which `??` would let through. The name labels the other
  // person's messages too.
  const name = history?.thread.other_party?.name || 'Chat';
  // Gives messages the shape that the list takes. With Ronald Kizza as the other person, {
  // message_id: 'm1', text: 'Is it there?', mine: false } becomes id 'm1', author 'them' and label
  // 'Ronald Kizza'. The memo keeps the same array while somebody types, since a new draft renders
  // this screen again.
  const messages = useMemo(
    () =>
      (history?.messages ?? []).map(({ message_id: id, text: body, mine }) => ({
        id,
        body,
        author: mine ? ('me' as const) : ('them' as const),
        senderLabel: mine ? 'You' : name,
        createdAt: '',
      })),
    [history?.messages, name],
  );
  // The body has three cases that can overlap with a kept history. The skeleton needs a first read
  // under way with a connection, and a failed read shows a compact error above the old messages or
  // a full one without them. Offline, neither appears, because the footer tells about the
  // connection.
  return (
    <>
      <ConversationHeader
        title={name}
        onBack={onBack}
        backLabel="Back"
        actions={history && <ChatOptions used={used} />}
      />
      {history && (
        <>
          <ItemStrip thread={history.thread} />
          <ThemedText variant="caption" tone="muted" style={styles.rule}>
            Keep messages and payments on Marevo.
          </ThemedText>
        </>
      )}
      <View style={styles.body}>
        {isPending && online && !isError && <LoadingSkeleton rows={5} label="Loading messages" style={styles.padded} />}
        {isError && online && (
          <View style={styles.padded}>
            <LoadError
              {...failureOf(used.chat)}
              compact={!!history}
              title={history ? "Couldn't refresh chat" : "Couldn't open this chat"}
            />
          </View>
        )}
        {history && (
          <PeopleMessages
            testID="item-messages"
            comfortable
            messages={messages}
            hasEarlier={history.olderCursor !== null}
            earlier={earlier}
            empty={<EmptyState compact icon="chats" title="Ask about this item" />}
          />
        )}
      </View>
      <Footer used={used} />
    </>
  );
}

/** The message being written, and what stands in its way. */
function Footer({ used: { chat, message } }: { used: UsedChat }) {
  const { draft, setDraft, send, work, isSending } = message;
  const { online, isLive, isSuccess } = chat;
  const thread = chat.data?.thread;
  // Only an explicit true lets somebody write, so a missing `can_send` hides the box.
  const mayWrite = thread?.can_send === true;
  // Blocking or reporting also makes `work` busy and so stops sending for that time. The text
  // itself is locked by `isSending` alone, so a draft can still be changed when sending is not
  // possible.
  const canSend = isLive && isSuccess && !work.busy;
  const failure = work.failureOf('send');
  // Online and without a thread, the body already shows loading or an error. Offline the footer
  // goes on, so that its warning appears even when nothing has been read.
  if (!thread && online) return null;
  // The ready questions take the same draft as the box and are disabled together with sending.
  // They need a known role and a motor parts category, because both the title and the choices
  // depend on the role.
  return (
    <ConversationFooter
      composer={
        mayWrite && (
          <ChatComposer
            comfortable
            label="Message"
            placeholder="Write a message"
            value={draft}
            onChangeText={setDraft}
            onSend={send}
            maxLength={2000}
            busy={work.running === 'send'}
            lockInput={isSending}
            sendBlocked={!canSend}
          />
        )
      }
    >
      {!online && <InlineAlert tone="warning">You are offline. Connect to send a message.</InlineAlert>}
      {thread && !mayWrite && (
        <InlineAlert tone="warning">
          {thread.blocked_by_you ? 'You blocked this person.' : 'Messages are unavailable in this chat.'}
        </InlineAlert>
      )}
      {failure && <InlineAlert tone="warning">{failure}</InlineAlert>}
      {mayWrite && thread.you_are && isMotorPartsCategoryId(thread.listing?.category_id) && (
        <QuestionChoices
          title={thread.you_are === 'SELLER' ? 'Choose a reply' : 'Choose a question'}
          choices={motorChatChoices('PART', thread.you_are)}
          disabled={!canSend}
          draft={draft}
          setDraft={setDraft}
        />
      )}
    </ConversationFooter>
  );
}

const styles = StyleSheet.create({
  rule: { paddingVertical: TOKENS.space[2], paddingHorizontal: TOKENS.space[4] },
  body: { flex: 1 },
  padded: { padding: TOKENS.space[4] },
});
