/*
 * Finds, orders, searches and summarises stored conversations for the assistant's routes. Lookups
 * by id go through the owner's own list, so ownership is checked in one place.
 */
import { type AssistantConversation, assistantConversationsIn } from '../../records/assistantConversation';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';

/**
 * Times are compared as strings here. A conversation without messages yields an empty string and
 * so sorts last.
 */
const newest = ({ messages }: AssistantConversation) => messages.at(-1)?.created_at ?? '';

/** Somebody's conversations with the assistant, the latest first. */
export function conversationsOf(world: World, owner: string): AssistantConversation[] {
  return assistantConversationsIn(world)
    .filter((one) => one.owner === owner)
    .sort((a, b) => (newest(a) > newest(b) ? -1 : 1));
}

export function conversationOf(world: World, owner: string, id: string | undefined): AssistantConversation {
  const found = conversationsOf(world, owner).find((one) => one.id === id);
  // Somebody else's conversation gets the same refusal as an id that does not exist.
  if (!found) throw new Refusal(404, 'This conversation does not exist.');
  return found;
}

/**
 * Ignores case and looks in the label and in both sides' messages. An empty search matches every
 * conversation.
 */
export function mentions({ label, messages }: AssistantConversation, wanted: string): boolean {
  return [label, ...messages.map(({ text }) => text)].some((one) => one.toLowerCase().includes(wanted.toLowerCase()));
}

export function threadEntry({ id, label, contextType, contextId, readThrough, messages }: AssistantConversation) {
  const last = messages.at(-1);
  return {
    conversation_id: id,
    label,
    context_type: contextType,
    context_id: contextId ?? null,
    preview: last?.text ?? '',
    last_message_at: last?.created_at ?? '',
    unread_count: messages.filter((one) => one.direction === 'OUTBOUND' && one.created_at > readThrough).length,
  };
}
