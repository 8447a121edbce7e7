import { memo, type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { type FlatList, ScrollView, StyleSheet } from 'react-native';
import type { AssistantProposal } from '../../chat/assistantApi';
import { MessageListEndsContext } from '../../chat/conversation/messages/MessageListEnds';
import { NewestFirstList } from '../../chat/conversation/messages/NewestFirstList';
import { TypingIndicator } from '../../chat/conversation/TypingIndicator';
import { TOKENS } from '../../theme/tokens';
import { ASSISTANT_NAME } from '../assistantName';
import { AssistantMessageRow } from './AssistantMessageRow';
import type { RoleChatMessage } from './roleChatMessage';

interface AssistantMessagesProps {
  /** Oldest first. */
  messages: readonly RoleChatMessage[];
  busy: boolean;
  intro?: ReactNode;
  /** Shown when there are no messages. */
  empty?: ReactNode;
  onPropose: (proposal: AssistantProposal) => void;
}

/** The part of an assistant conversation that scrolls. */
export function AssistantMessages({ messages, busy, intro, empty, onPropose }: AssistantMessagesProps) {
  const trailing = useMemo(() => busy && <TypingIndicator label={`${ASSISTANT_NAME} is thinking…`} />, [busy]);
  const ends = useMemo(() => ({ hasOlder: false, loadingOlder: false, intro, trailing }), [intro, trailing]);
  if (messages.length === 0) {
    return (
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.empty}>
        {intro}
        {!busy && empty}
        {trailing}
      </ScrollView>
    );
  }
  return (
    <MessageListEndsContext value={ends}>
      <Rows messages={messages} onPropose={onPropose} />
    </MessageListEndsContext>
  );
}

type RowsProps = Pick<AssistantMessagesProps, 'messages' | 'onPropose'>;

const Rows = memo(function Rows({ messages, onPropose }: RowsProps) {
  const list = useRef<FlatList<RoleChatMessage>>(null);
  const rows = useMemo(() => [...messages].reverse(), [messages]);
  const renderItem = useCallback(
    ({ item }: { item: RoleChatMessage }) => <AssistantMessageRow message={item} onPropose={onPropose} />,
    [onPropose],
  );

  // A question and its answer are always shown, wherever the user was reading.
  const newest = rows[0]?.id;
  useLayoutEffect(() => {
    if (newest) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [newest]);

  return (
    <NewestFirstList
      ref={list}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      contentContainerStyle={styles.rows}
    />
  );
});

const keyOf = ({ id }: RoleChatMessage) => id;

const styles = StyleSheet.create({
  // Room for the focus rings of the buttons, which the list would clip.
  rows: { padding: TOKENS.space[1] },
  empty: { flexGrow: 1, padding: TOKENS.space[1], gap: TOKENS.space[3] },
});
