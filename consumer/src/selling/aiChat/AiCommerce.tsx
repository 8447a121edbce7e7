/*
 * Draws the conversation that `useAiCommerce` holds, and passes each tap and each typed word back
 * to it. Entries alternate between what the customer said (strings) and answers (objects), and the
 * type of an entry decides which bubble it gets. The message being sent and the typing indicator
 * follow below the entries. `canAct` blocks sending, photos and the follow-up actions while a
 * request runs, without a network, or after the session has changed.
 */
import {
  AnswerAlert,
  Button,
  ChatBubble,
  ChatComposer,
  ChatIconButton,
  InlineAlert,
  Row,
  TOKENS,
  TypingIndicator,
} from '@marevo/ui';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConversationFooter } from '../../chats/ConversationFooter';
import type { ScreenTarget } from '../../navigation/openScreen';
import { AssistantMark } from '../../shared/AssistantMark';
import { AiReply } from './AiReply';
import { useAiCommerce } from './useAiCommerce';

/** A guided conversation that finds things and helps to sell them. No screen of the shop leads here yet. */
export function AiCommerce({ onOpen }: { onOpen: (screen: ScreenTarget) => void }) {
  // `chat` takes the rest of the hook's result: the draft and the functions that send, choose a
  // photo, send it again or follow an action.
  const { online, busy, canAct, entries, sending, failure, ...chat } = useAiCommerce(onOpen);
  // Null until the first entry, because the scroll view is not mounted for an empty conversation.
  const list = useRef<ScrollView>(null);
  // Entries are added after an answer, so this stays true during the first request. That is why
  // the footer has a typing indicator of its own for this case, and why a first message that fails
  // leaves the mark in place.
  const isEmpty = entries.length === 0;
  return (
    <View testID="c2c-ai" style={styles.screen}>
      {isEmpty ? (
        <AssistantMark testID="c2c-ai-empty" />
      ) : (
        <ScrollView
          ref={list}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => list.current?.scrollToEnd()}
          style={styles.list}
          contentContainerStyle={styles.entries}
        >
          {entries.map((entry, place) =>
            typeof entry === 'string' ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: entries are only added at the end
              <ChatBubble key={place} mine>
                {entry}
              </ChatBubble>
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same
              <AiReply key={place} answer={entry} canAct={canAct} onFollow={chat.follow} onOpen={onOpen} />
            ),
          )}
          {sending && <ChatBubble mine>{sending}</ChatBubble>}
          {busy && <TypingIndicator label="Looking…" />}
        </ScrollView>
      )}
      <ConversationFooter
        composer={
          <ChatComposer
            label="Message Marevo AI"
            placeholder="Tell me what you need"
            inputTestID="c2c-ai-input"
            value={chat.draft}
            onChangeText={chat.setDraft}
            onSend={chat.send}
            busy={busy}
            sendBlocked={!canAct}
            leading={
              <Row gap={1}>
                <ChatIconButton
                  icon="camera"
                  label="Take a photo"
                  testID="c2c-ai-photo"
                  disabled={!canAct}
                  onPress={() => chat.choosePhoto('camera')}
                />
                <Button size="sm" variant="secondary" disabled={!canAct} onPress={() => chat.choosePhoto('gallery')}>
                  Photo
                </Button>
              </Row>
            }
          />
        }
      >
        {isEmpty && busy && <TypingIndicator label="Looking…" />}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
        {chat.sendPhotoAgain && !busy && (
          <Button variant="secondary" disabled={!canAct} onPress={chat.sendPhotoAgain}>
            Send this photo again
          </Button>
        )}
        {!online && <InlineAlert tone="warning">You're offline.</InlineAlert>}
      </ConversationFooter>
    </View>
  );
}

/**
 * `flexGrow` with `flex-end` keeps a short conversation at the bottom, next to the composer; a
 * longer one outgrows the list and scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', maxWidth: 820, alignSelf: 'center' },
  list: { flex: 1 },
  entries: { flexGrow: 1, justifyContent: 'flex-end', gap: TOKENS.space[3], padding: TOKENS.space[4] },
});
