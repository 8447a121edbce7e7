/*
 * Creates threads between two parties and finds those that exist. chatBetween reuses a thread,
 * while startChat adds a new one at each call.
 */
import { type ChatParty, type ChatThread, chatMember, chatThread, chatThreadsIn } from '../../records/chatThread';
import type { World } from '../../server/World';
import { chatSides } from './chatSides';
import { writeMessage } from './writeMessage';

export const SUPPORT: ChatParty = { id: 'support', name: 'Marevo Support', kind: 'SUPPORT' };

type Between = [ChatParty, ChatParty];

export function startChat(world: World, [first, second]: Between, fields: Partial<ChatThread>): ChatThread {
  const members: ChatThread['members'] = [chatMember(first), chatMember(second)];
  // The fields may replace the creation time, but members come last and cannot be overridden.
  const thread = chatThread({ createdAt: world.timeIn(0), ...fields, members });
  chatThreadsIn(world).push(thread);
  return thread;
}

/** The one thread of this kind that the two have with each other. */
export function chatBetween(world: World, between: Between, kind: string): ChatThread {
  // The order of the two does not matter, but the kind does: the same pair can have one thread of
  // each kind.
  const known = chatThreadsIn(world).find(
    (thread) => thread.kind === kind && between.every(({ id }) => chatSides(thread, id)),
  );
  return known ?? startChat(world, between, { kind });
}

const GREETING_SECONDS = 3;

/** A new case: the support says hello first. */
export function startSupport(world: World, asker: ChatParty, subject: string): ChatThread {
  // Goes past chatBetween on purpose of the result: each request for support becomes a thread of
  // its own, even for the same asker and subject.
  const thread = startChat(world, [asker, SUPPORT], { kind: 'SUPPORT', subject, supportStatus: 'OPEN' });
  writeMessage(world, thread, {
    from: SUPPORT.id,
    body: 'Hello, this is Marevo Support. Please tell me what happened.',
    inSeconds: GREETING_SECONDS,
  });
  return thread;
}
