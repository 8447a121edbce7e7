const MOST_CHARACTERS = 2000;

/** Adds a prepared reply to the message as lines of its own. With an error, the text is the old one. */
export function appendChatReply(
  text: string,
  reply: string,
  limit = MOST_CHARACTERS,
): { text: string; error: string | null } {
  const added = reply.trim();
  const written = text.trim();
  if (added === '') return { text, error: 'This reply is empty.' };
  if (`\n${written}\n`.includes(`\n${added}\n`)) return { text, error: 'This reply is already in your message.' };
  const message = written === '' ? added : `${written}\n${added}`;
  if (message.length > limit) {
    return { text, error: 'Your message is too long. Shorten it before adding a reply.' };
  }
  return { text: message, error: null };
}

const GAP = /\[(order number|store name)\]|\{(order_number|store_name)\}/i;

/** Whether a message still holds a placeholder of a prepared reply. */
export const hasReplyGaps = (text: string): boolean => GAP.test(text);
