import { type ChatThread, chatThreadsIn } from '../records/chatThread';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { memberParty } from '../services/chat/businessParty';
import { findPhoto, renewLink } from '../services/chat/chatPhotos';
import { type ChatSides, chatSides, visibleMessages } from '../services/chat/chatSides';
import { threadView } from '../services/chat/chatView';
import { sendMessage } from '../services/chat/sendMessage';

type Work = (chat: ChatSides & { thread: ChatThread }, call: Call, who: SignedIn) => unknown;

const inThread = (work: Work) => (call: Call, who: SignedIn) => {
  const thread = chatThreadsIn(call.world).find(({ id, kind }) => kind === 'MERCHANT' && id === call.params.thread);
  const sides = thread && chatSides(thread, memberParty(call, who).id);
  if (!sides) throw new Refusal(404, 'You no longer have access to this conversation.');
  return work({ thread, ...sides }, call, who);
};

/** A shop's conversations with its customers. */
export const family: Family = {
  base: '/merchants/messages',
  signedIn: {
    'GET /:thread': inThread(({ thread, self, other }, { world, query }) => {
      const { messages, has_older, older_cursor, order_id } = threadView(world, thread, {
        self,
        other,
        before: query.before,
      });
      return { messages, has_older, older_cursor, order_id, product_context: null, order_context: null };
    }),
    'GET /:thread/state': inThread(({ thread: { photosLocked } }) => ({
      notice: 'Keep phone numbers, e-mail addresses and payments inside Marevo.',
      photos: { allowed: !photosLocked, locked_reason: photosLocked ?? undefined },
      blocked_message_notice: 'Messages must follow the messaging rules of Marevo.',
    })),
    'POST /:thread': inThread((chat, call, { account }) => {
      const { id, body, createdAt } = sendMessage(call, account, chat);
      return { message_id: id, body, created_at: createdAt };
    }),
    'POST /:thread/read': inThread(({ self }, { world, body }) => {
      self.readThrough = text(body.through) || world.timeIn(0);
    }),
    'POST /:thread/photos/:photo/refresh': inThread(({ thread, self }, { world, params }) =>
      renewLink(world, findPhoto(visibleMessages(world, thread, self), params.photo).photo),
    ),
    'POST /:thread/photos/:photo/report': inThread(({ thread, self }, { world, params }) => {
      findPhoto(visibleMessages(world, thread, self), params.photo);
    }),
  },
};
