/*
 * Shows the customer's conversations in one list, with the start buttons, search field and kind
 * tabs scrolling along as its header. Search words go into the query, while the chosen tab only
 * filters the rows that came back, so changing tabs needs no request. Rows open through
 * `useOpenChat`. The list polls while this screen has focus.
 */
import {
  ASSISTANT_FAB_CLEARANCE,
  EmptyState,
  failureOf,
  LoadError,
  LoadingSkeleton,
  Tabs,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { SearchWhileTyping } from '@marevo/ui/SearchWhileTyping';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ConsumerChatEntry } from '../../api/calls/chats';
import { useConsumerEditing } from '../../navigation/ConsumerEditingContext';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { chatsQuery, POLL_MS, useFreshChats } from '../chatsQuery';
import { ChatActions } from './ChatActions';
import { ChatEntryRow } from './ChatEntryRow';
import { type ChatFilter, CONSUMER_CHAT_FILTERS } from './chatEntry';
import { useOpenChat } from './useOpenChat';

/** Every conversation of the customer, of whatever kind. */
export function ChatHistory(_: ConsumerScreenProps<'ChatHistory'>) {
  useFreshChats();
  const isShown = useIsFocused();
  const isEditing = useConsumerEditing();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<ChatFilter>('ALL');
  // `false` turns the interval off, so a list hidden under another screen stops polling.
  const query = useQuery({ ...chatsQuery(search), refetchInterval: isShown && POLL_MS.list });
  const { data, error, isLoading } = query;
  const openChat = useOpenChat();
  // Kept stable along with `openChat`; a new function on every render would defeat the memo of
  // `ChatEntryRow`.
  const renderItem = useCallback(
    ({ item }: { item: ConsumerChatEntry }) => <ChatEntryRow entry={item} onOpen={openChat} />,
    [openChat],
  );
  // Empty while nothing has loaded, too. That is why the empty state below depends on `data` and
  // not on the row count: a loading or failed list must not claim that there are no chats.
  const rows = data?.filter(({ kind }) => filter === 'ALL' || kind === filter) ?? [];

  // Passed to the list as an element, not as an inline component. A component created anew on each
  // render would be remounted, and the search field would lose its focus and text.
  const head = (
    <View style={styles.head}>
      <ThemedText variant="title">Chats</ThemedText>
      <ChatActions />
      <SearchWhileTyping label="Search chats" placeholder="Search chats" onSearch={setSearch} />
      <Tabs
        variant="pill"
        accessibilityLabel="Show chats"
        tabs={CONSUMER_CHAT_FILTERS}
        active={filter}
        onChange={(key) => setFilter(key as ChatFilter)}
      />
      {isLoading && <LoadingSkeleton rows={6} label="Loading your chats" />}
      {error && <LoadError {...failureOf(query)} title={data ? "Couldn't refresh" : "Couldn't load your chats"} />}
    </View>
  );
  return (
    <FlatList
      data={rows}
      keyExtractor={({ kind, id }) => `${kind} ${id}`}
      renderItem={renderItem}
      ListHeaderComponent={head}
      ListEmptyComponent={data ? <EmptyState {...emptyText(search, filter)} /> : null}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={{ paddingBottom: isEditing ? TOKENS.space[4] : ASSISTANT_FAB_CLEARANCE }}
    />
  );
}

/**
 * Search words win over the tab: with both set, the text speaks of the search, even if the tab is
 * what hid the matches.
 */
function emptyText(search: string, filter: ChatFilter): ComponentProps<typeof EmptyState> {
  if (search) {
    return {
      icon: 'search',
      title: 'No chats match your search',
      description: 'Search looks at messages, merchant names and order numbers.',
    };
  }
  return {
    icon: 'chats',
    title: filter === 'ALL' ? 'No chats yet' : 'Nothing here yet',
    description: 'Choose Marevo Support or find a merchant above. Ask Marevo AI using its labelled button.',
  };
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  head: { padding: TOKENS.space[4], gap: TOKENS.space[3] },
});
