/*
 * Lets somebody in the world write into an existing chat, and stops or allows the messages of an
 * account found by its email.
 */
import { chatThreadsIn } from '../records/chatThread';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { accountByEmail } from '../services/accountByEmail';
import { allowMessaging, restrictMessaging } from '../services/chat/messagingRules';
import { writeMessage } from '../services/chat/writeMessage';

const RESTRICTED = 'You cannot send messages at present, because earlier ones broke the messaging rules.';

export const levers: OpenRoutes = {
  // Somebody writes in the chat that was started last with them.
  'POST /write-message': ({ world, body }) => {
    const from = text(body.from);
    // The copy keeps the world's own order, since reverse works in place. Threads without a member
    // of exactly this name are passed over, and the member's id, not the name, goes on as the
    // sender.
    for (const thread of [...chatThreadsIn(world)].reverse()) {
      const writer = thread.members.find(({ name }) => name === from);
      if (writer) return writeMessage(world, thread, { from: writer.id, body: text(body.text) });
    }
    throw new Refusal(404, `Nobody called "${from}" has a chat here.`);
  },
  'POST /restrict-messaging': ({ world, body }) =>
    restrictMessaging(world, accountByEmail(world, body.email), text(body.message) || RESTRICTED),
  'DELETE /restrict-messaging': ({ world, body }) => allowMessaging(world, accountByEmail(world, body.email)),
};
