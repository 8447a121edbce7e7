import type { Shopper } from '../records/shopper';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { sendMessage } from '../services/chat/sendMessage';
import { listingForBuyers } from '../services/secondHand/personalListings';
import { block, canWrite, talkAbout, talkOf, talkView } from '../services/secondHand/talks';
import { customerRoutes } from '../services/shopping/customerRoutes';

const REASONS = ['SUSPICIOUS', 'OFF_PLATFORM', 'ABUSE', 'OTHER'];

type Work = (call: Call, customer: Shopper, who: SignedIn) => unknown;

/** Buyers and sellers write to each other themselves. */
const inPerson =
  (work: Work): Work =>
  (call, customer, who) => {
    if (who.assistance) throw new Refusal(403, 'Only the customer can write to other people.');
    return work(call, customer, who);
  };

/** Who or what is reported must be there, and a person is on the other side of the conversation. */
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
  signedIn: customerRoutes({
    'POST /listings/:listing/chat': inPerson(({ world, params }, customer) => ({
      thread_id: talkAbout(world, text(params.listing), customer).id,
    })),
    'GET /chats/:thread': inPerson(({ world, params, query }, customer) =>
      talkView(world, talkOf(world, customer, params.thread), query.before),
    ),
    'POST /chats/:thread/messages': inPerson((call, customer, { account }) => {
      const talk = talkOf(call.world, customer, call.params.thread);
      if (!canWrite(call.world, talk)) throw new Refusal(409, 'Messages are unavailable in this chat.');
      const { id } = sendMessage({ ...call, body: { body: text(call.body.text) } }, account, talk);
      return { message_id: id };
    }),
    'POST /blocks': inPerson(({ world, body }, customer) => block(world, talkOf(world, customer, body.threadId), true)),
    'DELETE /blocks/:thread': inPerson(({ world, params }, customer) =>
      block(world, talkOf(world, customer, params.thread), false),
    ),
    'POST /reports': checkReport,
  }),
};
