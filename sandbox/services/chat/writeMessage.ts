import {
  type ChatMember,
  type ChatMessage,
  type ChatThread,
  chatMessage,
  type PartyKind,
} from '../../records/chatThread';
import { helpFor } from '../../samples/helpAnswers';
import type { World } from '../../server/World';
import { actsAlone, isHere, isPlayed } from '../isPlayed';
import { isUnclearWish } from './cancelWishes';

type NewMessage = Pick<ChatMessage, 'from'> & Partial<ChatMessage> & { inSeconds?: number };

/**
 * Adds a message at its place in time, now or some seconds from now. Two messages of the same millisecond would have no
 * order, so the world's clock moves on for the second one, which can then be seen at once, too.
 */
export function writeMessage(world: World, thread: ChatThread, { inSeconds = 0, ...fields }: NewMessage): ChatMessage {
  const taken = new Set(thread.messages.map(({ createdAt }) => createdAt));
  let createdAt = world.timeIn(inSeconds);
  while (taken.has(createdAt)) {
    world.skip(0.001);
    createdAt = world.timeIn(inSeconds);
  }
  const message = chatMessage({ ...fields, createdAt });
  thread.messages.push(message);
  thread.messages.sort((a, b) => (a.createdAt < b.createdAt ? -1 : 1));
  return message;
}

const ANSWER_SECONDS = 4;

const HOW_TO_CANCEL = 'I am asking the team about it. To cancel the whole order, write "Cancel my order".';

const ANSWERS: Record<PartyKind, string[]> = {
  SUPPORT: [
    'Thank you. Which order or customer is it about?',
    'I see it. I am asking the team that takes care of this.',
    'They are on it. I will write here as soon as I know more.',
  ],
  AGENT: [
    'Good, thank you for telling me.',
    'I will be in the area this afternoon. Let us look at it together.',
    'Yes, go on. Write to me if anything is unclear.',
  ],
  CUSTOMER: ['Thank you.', 'I am at home after five.', 'Yes, that is fine with me.'],
  MERCHANT: ['Thank you for asking. The page of each item says whether we have it.', 'We close at seven today.'],
  RIDER: ['I am on my way.', 'I need about 15 minutes more.'],
  FACILITY: ['The parcel is here. We are open until eight.', 'Bring the pickup code, please.'],
  ASSET_SELLER: [
    'Thank you for asking. It is still for sale, and you can come to see it.',
    'The papers are with me. You can check them when you visit.',
    'Ask for a visit here, and I will confirm the time.',
  ],
  PROFESSIONAL: ['Thank you. I will look at it and send you a quotation.', 'Yes, I can come this week.'],
};

/**
 * What this side answers, in turn. In a case that names its order or subject, the support doesn't ask what it is about,
 * and says of an order what the Help Center says.
 */
function answersOf({ kind, order, subject, messages }: ChatThread, side: ChatMember): string[] {
  const answers = ANSWERS[side.kind];
  if (kind !== 'SUPPORT_CASE' || !(order || subject)) return answers;
  const asked = messages.filter(({ from }) => from !== side.id).at(-1);
  const help = order && helpFor(asked?.body ?? '');
  return help ? [help, ...answers.slice(1)] : answers.slice(1);
}

/**
 * Lets the other side answer, once for all messages that came in meanwhile. If a visitor plays that side, the visitor
 * writes.
 */
export function letAnswer(world: World, thread: ChatThread, side: ChatMember): void {
  const { id, kind } = side;
  const writer = thread.members.find((one) => one.id !== id);
  // Agents can't read what people write about second-hand things, so only somebody's own app can answer there.
  const canReply = thread.kind === 'C2C' ? isHere : isPlayed;
  // A shop that a visitor may open leaves the answer to the visitor.
  if (kind === 'MERCHANT' ? !actsAlone(world, id, writer?.id ?? '') : canReply(world, id)) return;
  const theirs = thread.messages.filter(({ from }) => from === id);
  const last = theirs.at(-1);
  const isUnclear = isUnclearWish(world, thread);
  if (last && last.createdAt > world.timeIn(0)) {
    // A quick second message can make a wish unclear. Without a word about it, its writer would wait for ever.
    if (isUnclear) last.body = HOW_TO_CANCEL;
    return;
  }
  const answers = isUnclear ? [HOW_TO_CANCEL] : answersOf(thread, side);
  writeMessage(world, thread, {
    from: id,
    body: answers[theirs.length % answers.length],
    inSeconds: ANSWER_SECONDS,
  });
}
