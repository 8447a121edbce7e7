import { type ChatThread, chatThreadsIn } from '../records/chatThread';
import { WARDS } from '../records/places';
import type { Shopper } from '../records/shopper';
import { SHOPS } from '../samples/goods';
import type { Call, Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { findPhoto } from '../services/chat/chatPhotos';
import { type ChatSides, chatSides, visibleMessages } from '../services/chat/chatSides';
import { messageView } from '../services/chat/chatView';
import { sendMessage } from '../services/chat/sendMessage';
import { shopChat } from '../services/chat/shopChat';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { holdsWords } from '../services/shopping/goods';
import { logoOf, shopById } from '../services/shopping/marketplace';

type Work = (chat: ChatSides & { thread: ChatThread }, call: Call, who: SignedIn) => unknown;

const inThread =
  (work: Work) =>
  (call: Call, { customerId }: Shopper, who: SignedIn) => {
    const thread = chatThreadsIn(call.world).find(({ id, kind }) => kind === 'MERCHANT' && id === call.params.thread);
    const sides = thread && chatSides(thread, customerId);
    if (!sides) throw new Refusal(404, 'You no longer have access to this conversation.');
    return work({ thread, ...sides }, call, who);
  };

/** The customer's conversations with shops. */
export const family: Family = {
  base: '/consumer/messages',
  signedIn: customerRoutes({
    'GET /merchants': ({ query }) =>
      SHOPS.filter(({ name }) => holdsWords(name, query.q)).map((shop) => ({
        merchant_id: shop.id,
        business_name: shop.name,
        logo_url: logoOf(shop),
        ward_name: WARDS.find((ward) => ward.id === shop.wardId)?.name,
        business_description: shop.description,
      })),
    'POST /threads': ({ world, body }, customer) => ({
      thread_id: shopChat(world, customer, shopById(body.merchantId)).id,
    }),

    'GET /:thread': inThread(({ thread, self }, { world }) =>
      visibleMessages(world, thread, self).map((message) => messageView(message, self.id, '')),
    ),
    'GET /:thread/state': inThread(({ thread: { photosLocked } }) => ({
      notice: null,
      merchant_blocked_warning: null,
      photos: photosLocked
        ? { allowed: false, locked_reason: photosLocked }
        : { allowed: true, unlocked_reminder: 'Send only photos that belong to your order.' },
    })),
    'POST /:thread': inThread((chat, call, { account }) =>
      messageView(sendMessage(call, account, chat), chat.self.id, ''),
    ),
    'POST /:thread/read': inThread(({ self }, { world }) => {
      self.readThrough = world.timeIn(0);
    }),
    'POST /:thread/photos/:photo/report': inThread(({ thread, self }, { world, params }) => {
      findPhoto(visibleMessages(world, thread, self), params.photo);
    }),
    'POST /:thread/report-merchant': inThread(() => undefined),
  }),
};
