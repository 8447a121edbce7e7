import {
  type AssistantConversation,
  assistantConversation,
  assistantConversationsIn,
  assistantMessage,
} from '../../records/assistantConversation';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { conversationOf, conversationsOf } from '../assistant/conversations';
import type { Answer } from './orders';

const LABEL_LENGTH = 40;

/**
 * The named conversation, or else the latest one about nothing special. The customer's first question opens a new one.
 */
export function generalConversation(world: World, { customerId: owner }: Shopper, id: string): AssistantConversation {
  if (id) return conversationOf(world, owner, id);
  const latest = conversationsOf(world, owner).find(({ contextType }) => !contextType);
  if (latest) return latest;
  const started = assistantConversation({ owner, label: 'New chat' });
  assistantConversationsIn(world).push(started);
  return started;
}

/** Adds a question with its answer, and returns both as clients read them. */
export function noteAnswer(world: World, conversation: AssistantConversation, question: string, answer: Answer) {
  const asked = assistantMessage({ text: question, created_at: world.timeIn(0) });
  const answered = assistantMessage({ ...answer, created_at: world.timeIn(0.001), direction: 'OUTBOUND' });
  const isNamed = conversation.contextType || conversation.messages.length > 0;
  if (!isNamed) conversation.label = question.slice(0, LABEL_LENGTH);
  conversation.messages.push(asked, answered);
  // The customer who asks is there to read the answer.
  conversation.readThrough = answered.created_at;
  return [asked, answered].map(messageView);
}

export const messageView = ({ created_at, ...message }: AssistantConversation['messages'][number]) => ({
  ...message,
  sent_at: created_at,
});
