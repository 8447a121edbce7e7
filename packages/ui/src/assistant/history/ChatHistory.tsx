import { SearchField } from '../../controls/inputs/SearchField';
import { ThemedText } from '../../controls/text/ThemedText';
import { LongList } from '../../layout/LongList';
import { Stack } from '../../layout/Stack';
import { HistoryItem } from './HistoryItem';
import type { AssistantHistoryRow } from './historyRow';

interface ChatHistoryProps {
  threads: readonly AssistantHistoryRow[];
  query: string;
  onQueryChange: (query: string) => void;
  onSelect: (thread: AssistantHistoryRow) => void;
  loading?: boolean;
  /** Shown when there is no conversation; an empty text shows nothing. */
  emptyText?: string;
  searchPlaceholder?: string;
  testID?: string;
}

/** Past conversations with the assistant, and a search in them. */
export function ChatHistory({
  threads,
  query,
  onQueryChange,
  onSelect,
  loading = false,
  emptyText = query ? 'No conversations match.' : 'No conversations yet.',
  searchPlaceholder = 'Search messages or an order number',
  testID = 'chat-history',
}: ChatHistoryProps) {
  const note = loading ? 'Loading…' : threads.length === 0 && emptyText;
  return (
    <Stack testID={testID}>
      <SearchField label="Search chats" placeholder={searchPlaceholder} value={query} onChangeText={onQueryChange} />
      {note ? <ThemedText tone="muted">{note}</ThemedText> : null}
      <LongList
        rows={threads}
        keyOf={keyOf}
        rowHeight={64}
        gap={0}
        renderRow={(thread) => <HistoryItem row={thread} first={thread === threads[0]} onSelect={onSelect} />}
      />
    </Stack>
  );
}

const keyOf = ({ id }: AssistantHistoryRow) => id;
