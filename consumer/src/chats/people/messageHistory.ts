/** Messages of a conversation, oldest first and without a gap: one page of them, or all that was read so far. */
export interface MessageHistory<Thread, Message> {
  /** What the newest answer says of the conversation. */
  thread: Thread;
  messages: Message[];
  /** Reads the page before them; null at the beginning. */
  olderCursor: string | null;
}

/** Reads the newest messages, or those before a cursor. */
export type ReadPage<Thread, Message> = (before?: string) => Promise<MessageHistory<Thread, Message>>;

interface WithId {
  message_id: string;
}

/**
 * Reads the newest page. When so much is new that it does not reach back to what is held, the pages between are read,
 * too. `getHeld` is asked again at the end: an earlier page may have come in meanwhile.
 */
export async function readNewest<Thread, Message extends WithId>(
  readPage: ReadPage<Thread, Message>,
  getHeld: () => MessageHistory<Thread, Message> | undefined,
): Promise<MessageHistory<Thread, Message>> {
  const newest = await readPage();
  const known = new Set(getHeld()?.messages.map(({ message_id }) => message_id));
  let { messages, olderCursor } = newest;
  while (known.size > 0 && olderCursor && !messages.some(({ message_id }) => known.has(message_id))) {
    const page = await readPage(olderCursor);
    messages = merged(page.messages, messages);
    olderCursor = page.olderCursor;
  }
  const held = getHeld();
  if (held?.messages.length) return { ...held, thread: newest.thread, messages: merged(held.messages, messages) };
  return { thread: newest.thread, messages, olderCursor };
}

/** Adds the page that was read with the history's cursor. */
export const withEarlierPage = <Thread, Message extends WithId>(
  history: MessageHistory<Thread, Message>,
  { messages, olderCursor }: MessageHistory<Thread, Message>,
): MessageHistory<Thread, Message> => ({ ...history, messages: merged(messages, history.messages), olderCursor });

/** A message that stands in both keeps its first place, and its newest content. */
const merged = <Message extends WithId>(older: Message[], newer: Message[]): Message[] => [
  ...new Map([...older, ...newer].map((message) => [message.message_id, message])).values(),
];
