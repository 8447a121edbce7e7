import type { AssistantThreadEntry } from '../assistantApi';
import type { ChatInboxEntry } from '../chatInboxEntry';

/** A row of the inbox: a conversation with a person or with Marevo AI. */
export type Conversation = { key: string; time: string | null } & (
  | { entry: ChatInboxEntry; assistantEntry?: undefined }
  | { entry?: undefined; assistantEntry: AssistantThreadEntry }
);

interface Held {
  entries: readonly ChatInboxEntry[];
  assistantEntries: readonly AssistantThreadEntry[];
  onlyNew: boolean;
}

/**
 * All conversations that have been read, in one list, newest first. One that came twice, on two pages, stands there
 * once.
 */
export function conversationsOf({ entries, assistantEntries, onlyNew }: Held): Conversation[] {
  const rows: Conversation[] = [
    ...entries.map((entry) => ({ key: `${entry.source} ${entry.id}`, time: entry.last_activity_at, entry })),
    ...assistantEntries.map((assistantEntry) => ({
      key: `AI ${assistantEntry.conversation_id}`,
      time: assistantEntry.last_message_at,
      assistantEntry,
    })),
  ];
  return [...new Map(rows.map((row) => [row.key, row])).values()]
    .filter(({ entry, assistantEntry }) => !onlyNew || (entry ?? assistantEntry).unread_count > 0)
    .map((row) => ({ row, at: Date.parse(row.time ?? '') || 0 }))
    .sort((a, b) => b.at - a.at)
    .map(({ row }) => row);
}
