import { ASSISTANT_NAME } from '../assistantName';

/** A conversation with the assistant in a list of past ones. */
export interface AssistantHistoryRow {
  id: string;
  label: string;
  /** What it is about, such as "ORDER"; none for a general conversation. */
  contextKind?: string | null;
  preview: string;
  lastMessageAt: string;
  unreadCount: number;
}

export const historyTitle = ({ label, contextKind }: AssistantHistoryRow): string =>
  contextKind ? label : `${ASSISTANT_NAME} · ${label}`;
