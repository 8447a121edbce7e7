import type { Shopper } from '../records/shopper';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { sendMessage } from '../services/chat/sendMessage';
import { listingForBuyers } from '../services/secondHand/personalListings';
import { block, canWrite, talkAbout, talkOf, talkView } from '../services/secondHand/talks';
import { customerRoutes, ownRoutes } from '../services/shopping/customerRoutes';

const REASONS = ['SUSPICIOUS', 'OFF_PLATFORM', 'ABUSE', 'OTHER'];

/**
 * Refuses a report about a listing that doesn't exist, or about somebody who isn't the other person in the
 * conversation.
 */
function checkReport({ world, body }: Call, customer: Shopper, { assistance }: SignedIn): void {
  const { subjectType, subjectId, reason } = body;
  if (!REASONS.includes(text(reason))) throw new Refusal(400, 'Say what happened.');
  if (subjectType === 'LISTING') {
    listingForBuyers(world, subjectId);
    return;
  }
  if (assistance) throw new Refusal(403, 'Only the customer can report people.');
  const { buyerId, self } = talkOf(world, customer, subjectId);
  const other = buyerId === self.id ? 'SELLER' : 'BUYER';
  if (subjectType !== other) throw new Refusal(400, `The other person is the ${other.toLowerCase()}.`);
}

/** What people write about the things that they sell to each other. */
export const family: Family = {
  base: '/consumer/c2c',
  signedIn: {
    ...ownRoutes({
      'POST /listings/:listing/chat': ({ world, params }, customer) => ({
        thread_id: talkAbout(world, text(params.listing), customer).id,
      }),
      'GET /chats/:thread': ({ world, params, query }, customer) =>
        talkView(world, talkOf(world, customer, params.thread), query.before),
      'POST /chats/:thread/messages': (call, customer, { account }) => {
        const talk = talkOf(call.world, customer, call.params.thread);
        if (!canWrite(call.world, talk)) throw new Refusal(409, 'Messages are unavailable in this chat.');
        const { id } = sendMessage({ ...call, body: { body: text(call.body.text) } }, account, talk);
        return { message_id: id };
      },
      'POST /blocks': ({ world, body }, customer) => block(world, talkOf(world, customer, body.threadId), true),
      'DELETE /blocks/:thread': ({ world, params }, customer) =>
        block(world, talkOf(world, customer, params.thread), false),
    }),
    ...customerRoutes({ 'POST /reports': checkReport }),
  },
};
