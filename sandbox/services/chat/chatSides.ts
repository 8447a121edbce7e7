import type { ChatMember, ChatMessage, ChatThread } from '../../records/chatThread';
import type { World } from '../../server/World';

export interface ChatSides {
  self: ChatMember;
  other: ChatMember;
}

/** The thread as one of its two members has it; nothing for a stranger. */
export function chatSides({ members: [first, second] }: ChatThread, memberId: string): ChatSides | undefined {
  if (first.id === memberId) return { self: first, other: second };
  return second.id === memberId ? { self: second, other: first } : undefined;
}

export function visibleMessages(world: World, { messages }: ChatThread, { historyAfter }: ChatMember): ChatMessage[] {
  const now = world.timeIn(0);
  return messages.filter(({ createdAt }) => createdAt <= now && createdAt > (historyAfter ?? ''));
}

/** Up to when a member has read the messages. A member who writes has read all that came before. */
export function readThrough(messages: ChatMessage[], { id, readThrough: marked }: ChatMember): string {
  const written = [...messages].reverse().find(({ from }) => from === id)?.createdAt ?? '';
  return written > marked ? written : marked;
}
