import { type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { type FlatList, ScrollView, StyleSheet } from 'react-native';
import { TOKENS } from '../../../theme/tokens';
import { Arrivals } from './Arrivals';
import { ConversationGround } from './ConversationGround';
import type { ChatListMessage } from './chatListMessage';
import { JumpToNewest } from './JumpToNewest';
import { MessageListEndsContext } from './MessageListEnds';
import { MessageRows } from './MessageRows';
import { type DayRow, type MessageRow, rowsOfMessages } from './rowsOfMessages';
import { useNewestEnd } from './useNewestEnd';

interface MessageListProps {
  /** Oldest first. Make a new list only when a message has changed. */
  messages: readonly ChatListMessage[];
  /** The server has older messages. */
  hasOlder?: boolean;
  loadingOlder?: boolean;
  onLoadOlder?: () => void;
  /** Shown when there are no messages. */
  empty?: ReactNode;
  /** Stands before the oldest message. */
  intro?: ReactNode;
  /** Stands after the newest message, as a typing indicator does. */
  trailing?: ReactNode;
  /** Larger type and wider bubbles. */
  comfortable?: boolean;
  testID?: string;
}

/** The messages of a conversation. It fills its parent and scrolls by itself. */
export function MessageList(props: MessageListProps) {
  const { messages, intro, empty, trailing, testID } = props;
  const newest = messages.at(-1);
  const theirs = messages.filter(({ author }) => author !== 'me').map(({ id }) => id);
  return (
    <ConversationGround>
      <Arrivals theirs={theirs}>
        {newest ? (
          <FilledList {...props} newest={newest} />
        ) : (
          <ScrollView testID={testID} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.empty}>
            {intro}
            {empty}
            {trailing}
          </ScrollView>
        )}
      </Arrivals>
    </ConversationGround>
  );
}

function FilledList({
  messages,
  newest,
  hasOlder = false,
  loadingOlder = false,
  onLoadOlder,
  intro,
  trailing,
  comfortable = false,
  testID,
}: MessageListProps & { newest: ChatListMessage }) {
  const list = useRef<FlatList<DayRow | MessageRow>>(null);
  const { away, missed, onScroll, jump } = useNewestEnd(list, newest);
  const rows = useMemo(() => rowsOfMessages(messages), [messages]);
  const ends = useMemo(() => ({ hasOlder, loadingOlder, intro, trailing }), [hasOlder, loadingOlder, intro, trailing]);

  const loadOlder = useRef(onLoadOlder);
  useLayoutEffect(() => {
    loadOlder.current = hasOlder && !loadingOlder ? onLoadOlder : undefined;
  });
  const onEndReached = useCallback(() => loadOlder.current?.(), []);

  return (
    <MessageListEndsContext value={ends}>
      <MessageRows
        ref={list}
        rows={rows}
        comfortable={comfortable}
        onScroll={onScroll}
        onEndReached={onEndReached}
        testID={testID}
      />
      {away && <JumpToNewest missed={missed} onPress={jump} />}
    </MessageListEndsContext>
  );
}

const styles = StyleSheet.create({
  empty: { margin: TOKENS.space[4], gap: TOKENS.space[3] },
});
