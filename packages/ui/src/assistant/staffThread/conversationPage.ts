import type { AssistantApi } from '../../chat/assistantApi';
import type { RoleChatMessage } from '../conversation/roleChatMessage';

/** The newest messages of a conversation, or all of them if the client has no pages. */
export interface ConversationPage {
  conversationId: string;
  label: string;
  messages: RoleChatMessage[];
  olderCursor: string | null;
  /** Time of the newest message. */
  readThrough?: string;
}

export async function readConversation(
  api: AssistantApi,
  conversationId: string,
  cursor?: string,
): Promise<ConversationPage> {
  const page = api.messagePage
    ? await api.messagePage(conversationId, cursor)
    : { next_cursor: null, ...(await api.messages(conversationId)) };
  return {
    conversationId,
    label: page.label,
    messages: page.messages.map(({ message_id, direction, text, proposals }) => ({
      id: message_id,
      direction,
      text,
      proposals: proposals ?? [],
    })),
    olderCursor: page.next_cursor ?? null,
    readThrough: page.messages.at(-1)?.created_at,
  };
}

/** The id of the newest general conversation, if there is one. */
export async function findGeneralConversation(api: AssistantApi): Promise<string | undefined> {
  const entries = api.threadPage
    ? (await api.threadPage(undefined, undefined, { generalOnly: true })).entries
    : await api.threads();
  return entries.find((entry) => !entry.context_type)?.conversation_id;
}

const LOCAL = 'local-';

/** A message that was made on the device. */
export const localMessage = (name: string, direction: string, text: string): RoleChatMessage => ({
  id: LOCAL + name,
  direction,
  text,
  proposals: [],
});

const isLocal = ({ id }: RoleChatMessage) => id.startsWith(LOCAL);

/** The newest message that the server has sent. */
export const newestOf = (messages: RoleChatMessage[]): string | null =>
  messages.filter((message) => !isLocal(message)).at(-1)?.id ?? null;

type Shown = Pick<ConversationPage, 'messages' | 'olderCursor'>;

/** Puts the newest page below the older pages that are shown already, if they overlap. */
export function withNewest(shown: Shown, newest: Shown): Shown {
  const known = new Set(newest.messages.map(({ id }) => id));
  const meeting = shown.messages.findIndex(({ id }) => known.has(id));
  if (meeting <= 0) return newest;
  const older = shown.messages.slice(0, meeting).filter((message) => !isLocal(message));
  return { messages: [...older, ...newest.messages], olderCursor: shown.olderCursor };
}
