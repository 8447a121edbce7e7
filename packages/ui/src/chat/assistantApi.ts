/** One message of a conversation with the assistant. */
export interface AssistantMessage {
  message_id: string;
  /** "INBOUND" for the user's words; anything else for the assistant's. */
  direction: string;
  text: string;
  /** Actions that the assistant proposes. */
  proposals?: AssistantProposal[] | null;
  created_at: string;
}

/** An action that the user may choose. Further fields go to the host as they come. */
export interface AssistantProposal {
  /** "navigate", "endpoint" or another word. */
  kind: string;
  action: string;
  /** The text of its button. */
  label: string;
  [field: string]: unknown;
}

/** A conversation in a list. */
export interface AssistantThreadEntry {
  conversation_id: string;
  label: string;
  /** What it is about, such as "ORDER"; null for a general conversation. */
  context_type?: string | null;
  /** The text of the last message. */
  preview: string;
  last_message_at: string;
  unread_count: number;
}

export interface AssistantQuestion {
  text: string;
  /** Stays the same when the question is sent again. */
  clientRequestId: string;
  conversationId?: string;
  /** Starts a new conversation in place of the general one. */
  newConversation?: true;
  image?: { image_base64: string; media_type: string };
}

/**
 * The calls behind the staff assistant, as the app provides them. Make one for each signed-in person and workspace, and
 * keep it: what is typed and not yet answered is remembered as long as it lives.
 */
export interface AssistantApi {
  /** The `text` of the answer is shown only if the conversation can't be read. */
  turn(question: AssistantQuestion): Promise<{ conversation_id: string; text: string }>;
  /** The whole conversation, oldest message first. */
  messages(conversationId: string): Promise<{ label: string; messages: AssistantMessage[] }>;
  /** Used in place of `messages` if given. Reads the newest page, or the one before the cursor. */
  messagePage?(
    conversationId: string,
    cursor?: string,
  ): Promise<{ label: string; messages: AssistantMessage[]; next_cursor: string | null }>;
  /** Without a search text, all conversations. */
  threads(search?: string): Promise<AssistantThreadEntry[]>;
  /** Used in place of `threads` if given. */
  threadPage?(
    search?: string,
    cursor?: string,
    options?: { generalOnly?: boolean; unreadOnly?: boolean },
  ): Promise<{ entries: AssistantThreadEntry[]; next_cursor: string | null }>;
  /** `through` is the time of the newest message that was read. */
  markRead(conversationId: string, through?: string): Promise<unknown>;
  /** Names the account and workspace. If given, a question without an answer is kept on the device, too. */
  recoveryScope?: string;
}
