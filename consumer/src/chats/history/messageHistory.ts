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
 * Reads the newest page. If it does not reach back to the messages that are held, also reads the pages between.
 * `getHeld` gets what the answer says of the conversation, and is called again at the end: an earlier page may have
 * come in meanwhile.
 */
export async function readNewest<Thread, Message extends WithId>(
  readPage: ReadPage<Thread, Message>,
  getHeld: (thread: Thread) => MessageHistory<Thread, Message> | undefined,
): Promise<MessageHistory<Thread, Message>> {
  const newest = await readPage();
  const { thread } = newest;
  let { messages, olderCursor } = newest;
  const before = getHeld(thread);
  while (before?.messages.length && olderCursor && !overlap(before.messages, messages)) {
    const page = await readPage(olderCursor);
    messages = merged(page.messages, messages);
    olderCursor = page.olderCursor;
  }
  const held = getHeld(thread);
  // If none of the held messages is left, the conversation was deleted.
  if (held && overlap(held.messages, messages)) return { ...held, thread, messages: merged(held.messages, messages) };
  return { thread, messages, olderCursor };
}

/** Adds the page that was read with the history's cursor. */
export const withEarlierPage = <Thread, Message extends WithId>(
  history: MessageHistory<Thread, Message>,
  { messages, olderCursor }: MessageHistory<Thread, Message>,
): MessageHistory<Thread, Message> => ({ ...history, messages: merged(messages, history.messages), olderCursor });

const overlap = <Message extends WithId>(held: Message[], read: Message[]): boolean => held.some(isIn(read));

function isIn<Message extends WithId>(messages: Message[]) {
  const ids = new Set(messages.map(({ message_id }) => message_id));
  return ({ message_id }: Message) => ids.has(message_id);
}

/** If the lists overlap, `newer` replaces the shared part. What follows that part in `older` stays at the end. */
function merged<Message extends WithId>(older: Message[], newer: Message[]): Message[] {
  const isShared = older.map(isIn(newer));
  const first = isShared.indexOf(true);
  if (first < 0) return [...older, ...newer];
  return [...older.slice(0, first), ...newer, ...older.slice(isShared.lastIndexOf(true) + 1)];
}
