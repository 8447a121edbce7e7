import type { ChatInboxEntry, ChatInboxPage } from './chatInboxEntry';
import type { HumanChatThread } from './humanChatThread';
import type { ChatPhoto } from './photos/chatPhoto';
import type { ReplyTemplate } from './replies/replyTemplate';

/** The part of an organisation for which the user acts. */
export interface ChatNode {
  type: string;
  id: string;
}

/** A photo as it travels with a message. */
export interface OutgoingPhoto {
  dataBase64: string;
}

interface OpenedChat {
  thread_id: string;
}

/**
 * The calls behind the chats between people. An app may leave out those that are optional here, or bring its own: the
 * screens offer only what there is. All pass on answers and errors as they come, and none tries again by itself.
 *
 * Make one for each signed-in person and workspace, and keep it: unsent texts and messages are remembered as long as it
 * lives.
 */
export interface HumanChatApi {
  inbox(filter?: { q?: string; kind?: string }): Promise<ChatInboxEntry[]>;
  /** `after` is the `next_cursor` of the page before. */
  inboxPage?(filter: { q?: string; kind?: string; unread?: boolean; after?: string }): Promise<ChatInboxPage>;
  /** The newest page, or the one before the cursor `before`. */
  thread(threadId: string, page?: { before?: string }): Promise<HumanChatThread>;
  /** The server takes a repeated `clientMessageId` for the same message. */
  send(threadId: string, body: string, clientMessageId: string, photos?: OutgoingPhoto[]): Promise<unknown>;
  /** Returns the photo with a new link. */
  refreshPhoto?(threadId: string, photoId: string): Promise<ChatPhoto>;
  reportPhoto?(threadId: string, photoId: string, reason: string): Promise<unknown>;
  /** Marks the thread read, up to the time `through`. */
  read(threadId: string, through?: string): Promise<unknown>;
  /** Hides the thread for this user only. */
  remove?(threadId: string): Promise<unknown>;
  startSupport?(subject: string, clientRequestId: string): Promise<OpenedChat>;
  /** Opens the chat with a desk, such as "OFFICER". */
  openDesk?(to: string): Promise<OpenedChat>;
  open?(chat: Record<string, unknown>): Promise<OpenedChat>;
  quickReplies?(thread: HumanChatThread): ReplyTemplate[];
  replyTemplates?(thread: HumanChatThread): Promise<{ templates: ReplyTemplate[] }>;
}
