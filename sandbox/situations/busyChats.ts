/*
 * Gives one agent 500 chats: the first with 2,000 messages, the others with 3 each. Every further
 * thread is ten minutes older than the one before, which keeps the long one the newest. `messages`
 * writes the texts and works out their times.
 */
import { type ChatParty, chatMessage } from '../records/chatThread';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import type { World } from '../server/World';
import { admitAgent } from '../services/agency';
import { agentParty } from '../services/chat/agentNetwork';
import { startChat } from '../services/chat/startChat';

const THREADS = 500;
const LONGEST = 2_000;

const LINES = [
  'Good morning!',
  'Two bags of rice and one of beans, please. The rice should be the long one, as last time.',
  'Is it ready?',
  'Yes. The delivery partner has it and comes to you in about half an hour, unless it rains again.',
  'Thank you.',
];

/** Messages one minute apart, the newest about `newest` minutes ago. */
function messages(world: World, { count, newest, from }: { count: number; newest: number; from: ChatParty[] }) {
  // Runs from old to new: a `count` of 3 and a `newest` of 10 give messages 13, 12 and 11 minutes
  // old. The senders take turns, so an odd count ends with the first of `from`.
  return Array.from({ length: count }, (_, index) =>
    chatMessage({
      from: from[index % from.length]?.id,
      body: `${index + 1}. ${LINES[index % LINES.length]}`,
      createdAt: world.timeIn(-(newest + count - index) * 60),
    }),
  );
}

/** To test speed: a long inbox, and at its top a long conversation. */
export const situation: Situation = {
  name: 'busy chats',
  start: (world) => {
    const me = agentParty(admitAgent(world, addPerson(world, 'An agent with many chats')));
    for (let index = 0; index < THREADS; index += 1) {
      // Threads 0, 3, 6 and so on are with support, 167 of the 500, and the long one is among
      // them.
      const kind = index % 3 === 0 ? 'SUPPORT' : 'AGENT';
      const other: ChatParty = { id: `party-${index}`, name: `Busy Traders ${index + 1}`, kind };
      const count = index === 0 ? LONGEST : 3;
      startChat(world, [me, other], {
        kind: kind === 'AGENT' ? 'AGENT_NETWORK' : 'SUPPORT',
        messages: messages(world, { count, newest: index * 10, from: [other, me] }),
      });
    }
  },
};
