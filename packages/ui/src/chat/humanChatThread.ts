import type { ChatKind } from './chatKind';
import type { ChatPhoto, ChatPhotoGate } from './photos/chatPhoto';

/** What a thread or a message is about, as the server sends it. The screen that opens the thread shows it. */
export type ChatContext = Record<string, unknown>;

/** A conversation with its newest page of messages. */
export interface HumanChatThread {
  thread_id: string;
  /** Such as "PARTNER_OFFICER" or "WHOLESALE_ORDER". */
  kind: string;
  /** Name of the other party. */
  counterpart: string;
  counterpart_type: ChatKind;
  counterpart_avatar_url: string | null;
  order_id: string | null;
  product_context: (ChatContext & { merchant_product_id?: string }) | null;
  order_context: ChatContext | null;
  parcel_context: (ChatContext & { order_number?: string }) | null;
  /** In the chats of a business. */
  commerce_context?: ChatContext | null;
  subject: string | null;
  support_status: string | null;
  /** Anything but "OPEN" means that the user can only read. */
  access: string;
  /** Stands in place of the composer when the thread is not open. */
  access_note: string | null;
  /** A warning above the messages. */
  notice: string | null;
  /** Explains a message that was refused for its content. */
  blocked_notice: string | null;
  photos: ChatPhotoGate | null;
  /** Oldest first. */
  messages: HumanChatMessage[];
  has_older: boolean;
  /** Reads the page before this one. */
  older_cursor: string | null;
  /** The user sees only what was written after this time. */
  history_after: string | null;
}

export interface HumanChatMessage {
  message_id: string;
  /** May be empty beside photos. */
  body: string;
  created_at: string;
  /** Written by this user. */
  mine: boolean;
  /** "READ" once the other party has read it. */
  status: string;
  photos?: ChatPhoto[] | null;
  order_id: string | null;
  product_id: string | null;
  order_context: ChatContext | null;
  product_context: ChatContext | null;
}
