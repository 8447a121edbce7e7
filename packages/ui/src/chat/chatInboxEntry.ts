import type { ChatKind } from './chatKind';

/** One row of the inbox. */
export interface ChatInboxEntry {
  /** The thread. Unique only together with `source`. */
  id: string;
  /** Where the thread lives. "MERCHANT_PAIR" is a thread between a customer and a merchant, opened in its own way. */
  source: string;
  kind: ChatKind;
  /** Such as "PARTNER_OFFICER" or "WHOLESALE_ORDER". */
  thread_kind: string | null;
  /** Name of the other party. */
  title: string;
  preview: string;
  last_activity_at: string | null;
  unread_count: number;
  avatar_url: string | null;
  order_id: string | null;
  case_status: string | null;
  /** "READ_ONLY" when nothing more can be written there. */
  access: string;
}

export interface ChatInboxPage {
  entries: ChatInboxEntry[];
  /** Absent on the last page. */
  next_cursor?: string | null;
}
