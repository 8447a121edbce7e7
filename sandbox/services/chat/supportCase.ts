import type { ChatMember, ChatThread } from '../../records/chatThread';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { visibleMessages } from './chatSides';
import { customerParty } from './shopChat';
import { SUPPORT, startChat } from './startChat';
import { letAnswer, writeMessage } from './writeMessage';

const NEXT_STEPS: Record<string, string> = {
  QUEUED: 'A person reads your message soon.',
  ASSIGNED: 'A person from support is working on it.',
  RESOLVED: 'This case is closed. Write again to open it.',
  REOPENED: 'A person looks at it again.',
};

/** A case in the queue is with a person as soon as the support has written in it. */
export function caseStatus(world: World, thread: ChatThread, self: ChatMember): string | null {
  const isAnswered = visibleMessages(world, thread, self).some(({ from }) => from === SUPPORT.id);
  return thread.supportStatus === 'QUEUED' && isAnswered ? 'ASSIGNED' : thread.supportStatus;
}

/** A conversation with the support as its customer reads it. The assistant writes in it too. */
export function supportView(world: World, thread: ChatThread, self: ChatMember) {
  const messages = visibleMessages(world, thread, self);
  const status = caseStatus(world, thread, self);
  return {
    messages: messages.map(({ id, from, body, createdAt }) => ({
      message_id: id,
      from: from === self.id ? 'you' : from,
      body,
      created_at: createdAt,
    })),
    case: status && { status, person_handling: status === 'ASSIGNED', next_step: NEXT_STEPS[status] ?? '' },
  };
}

/** From now on a person answers. */
export function handToPerson(world: World, thread: ChatThread): void {
  thread.supportStatus = thread.supportStatus === 'RESOLVED' ? 'REOPENED' : (thread.supportStatus ?? 'QUEUED');
  const support = thread.members.find(({ id }) => id === SUPPORT.id);
  if (support) letAnswer(world, thread, support);
}

/** Closes a case with this answer. It takes the place of what the support was still about to write. */
export function resolveCase(world: World, thread: ChatThread, body: string): void {
  const now = world.timeIn(0);
  thread.messages = thread.messages.filter(({ createdAt }) => createdAt <= now);
  writeMessage(world, thread, { from: SUPPORT.id, body });
  thread.supportStatus = 'RESOLVED';
}

/** A case of its own, outside the conversations with the assistant. */
export function openCase(
  world: World,
  customer: Shopper,
  { text, ...about }: { text: string } & Partial<Pick<ChatThread, 'order' | 'subject'>>,
): ChatThread {
  const thread = startChat(world, [customerParty(customer), SUPPORT], { kind: 'SUPPORT_CASE', ...about });
  writeMessage(world, thread, { from: customer.customerId, body: text });
  handToPerson(world, thread);
  return thread;
}
