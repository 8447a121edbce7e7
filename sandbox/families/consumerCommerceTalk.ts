import { newId } from '../records/newId';
import { namesOfListing, type PersonalListing } from '../records/personalListing';
import { sellerProfilesIn } from '../records/sellerProfile';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { stateOf, type World } from '../server/World';
import { sellerOf } from '../services/secondHand/market';
import { personalListingsIn } from '../services/secondHand/personalListings';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { findSales, matches } from '../services/shopping/goods';
import type { Sale } from '../services/shopping/marketplace';

/** The customer to whom a conversation belongs, by its context. */
const contextsIn = stateOf(() => new Map<string, string>());

function contextOf({ world, body }: Call, { customerId }: Shopper): string {
  const id = text(body.contextId) || newId('talk');
  const owner = contextsIn(world).get(id) ?? (text(body.contextId) ? undefined : customerId);
  if (owner !== customerId) throw new Refusal(404, 'This conversation is over. Start a new one.');
  contextsIn(world).set(id, customerId);
  return id;
}

const MOST = 3;

const usedItem = (world: World, one: PersonalListing) => ({
  model: 'USED',
  id: one.id,
  title: one.title,
  price: one.price,
  condition: one.condition,
  seller: { name: sellerOf(world, one).name },
});

const newItem = ({ product, offer, shop }: Sale) => ({
  model: 'NEW',
  id: product.id,
  title: product.name,
  price: offer.price,
  condition: 'NEW',
  seller: { name: shop.name },
});

const SELL = [
  { label: 'Take a photo', open: 'camera' },
  { label: 'Choose a photo', open: 'gallery' },
  { label: 'Start selling', open: '/selling/start' },
];

/** Understands "sell", "compare" and the names of things. */
function answer(world: World, { customerId }: Shopper, words: string) {
  if (/\bsell\b/i.test(words)) {
    const draft = personalListingsIn(world).find((one) => one.sellerId === customerId && one.state === 'DRAFT');
    return {
      reply: 'Show me what you want to sell. You choose the price.',
      questions: [{ label: 'Does it have damage?' }, { label: 'How old is it?' }],
      draft: draft && { listing_id: draft.id },
      actions: SELL,
    };
  }
  const wanted = words.replace(/\b(compare|a|an|the|i|want|need|find|used|new|me)\b/gi, ' ').trim();
  const used = personalListingsIn(world)
    .filter((one) => one.state === 'ACTIVE' && matches(namesOfListing(one), wanted))
    .slice(0, MOST)
    .map((one) => usedItem(world, one));
  const fresh = findSales(world, { q: wanted }).slice(0, MOST).map(newItem);
  if (!wanted || used.length + fresh.length === 0) {
    return {
      reply: 'I found nothing like this. What is it for?',
      actions: [{ label: 'Sell something', say: 'I want to sell' }],
    };
  }
  if (/\bcompare\b/i.test(words)) return { reply: 'Here they are side by side.', comparison: { new: fresh, used } };
  return {
    reply: 'This is what I found.',
    results: [...used, ...fresh],
    actions: [{ label: 'Compare', say: `Compare ${wanted}` }],
  };
}

/** The guided conversation about buying and selling. Here, every photo shows a phone. */
export const family: Family = {
  base: '/consumer/ai/commerce',
  signedIn: customerRoutes({
    'POST /': (call, customer) => {
      const words = text(call.body.text);
      if (!words) throw new Refusal(400, 'Write a message first.');
      return { context_id: contextOf(call, customer), ...answer(call.world, customer, words) };
    },
    'POST /photo': (call, customer) => {
      if (!text(call.body.file)) throw new Refusal(422, 'This photo is empty.');
      const hasProfile = sellerProfilesIn(call.world).has(customer.customerId);
      return {
        context_id: contextOf(call, customer),
        reply: 'This looks like a phone. Do you want to sell it?',
        actions: [
          hasProfile
            ? { label: 'Choose a pickup point', open: '/selling/pudo' }
            : { label: 'Start selling', open: '/selling/start' },
          { label: 'Find one like it', say: 'phone' },
        ],
      };
    },
  }),
};
