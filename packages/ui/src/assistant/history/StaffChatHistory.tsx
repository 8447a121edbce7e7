import type { AssistantApi, AssistantThreadEntry } from '../../chat/assistantApi';
import { Button } from '../../controls/buttons/Button';
import { Screen } from '../../layout/Screen';
import { LoadError } from '../../states/LoadError';
import { ChatHistory } from './ChatHistory';
import { useConversationSearch } from './useConversationSearch';

interface StaffChatHistoryProps {
  api: AssistantApi;
  onOpen: (thread: AssistantThreadEntry) => void;
}

/** Finds a past conversation with Marevo AI. */
export function StaffChatHistory({ api, onOpen }: StaffChatHistoryProps) {
  const { words, setWords, entries, loading, error, tryAgain, hasMore, readMore, readingMore } =
    useConversationSearch(api);
  const emptyText = words ? 'No matching conversations.' : 'No conversations yet.';
  return (
    <Screen title="Chat History" subtitle="Your conversations with Marevo AI" width="reading">
      {error ? (
        <LoadError
          compact
          title="Couldn't load your conversations"
          error={error}
          onRetry={tryAgain}
          retrying={loading}
        />
      ) : null}
      <ChatHistory
        threads={entries.map((entry) => ({
          id: entry.conversation_id,
          label: entry.label,
          contextKind: entry.context_type,
          preview: entry.preview,
          lastMessageAt: entry.last_message_at,
          unreadCount: entry.unread_count,
        }))}
        query={words}
        onQueryChange={setWords}
        onSelect={({ id }) => {
          const entry = entries.find(({ conversation_id }) => conversation_id === id);
          if (entry) onOpen(entry);
        }}
        loading={loading}
        emptyText={error ? '' : emptyText}
      />
      {hasMore && (
        <Button variant="secondary" block loading={readingMore} onPress={() => void readMore()}>
          More conversations
        </Button>
      )}
    </Screen>
  );
}
