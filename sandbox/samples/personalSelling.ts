/*
 * Gives one customer a full life as a private seller. Every item is first listed; the sold ones
 * then get an order, and where the goods come back, a return with its seller's side. After that
 * come a conversation, an advert, uncollected items, the wallet and notices. The later steps find
 * their listing among those just added, by state or title, so changing a state or title in the
 * tables can silently drop a step. Listings are put in at the front, which is why the tables are
 * walked backwards.
 */
import { adCampaign } from '../records/adCampaign';
import { itemReturn, itemReturnsIn } from '../records/itemReturn';
import { type Order, ordersIn } from '../records/order';
import { paymentAttempt } from '../records/orderPayment';
import { type PersonalListing, type PersonalSale, personalListing } from '../records/personalListing';
import { sellerProfilesIn } from '../records/sellerProfile';
import { sellerReturn, sellerReturnsIn, uncollectedItem, uncollectedItemsIn } from '../records/sellerReturn';
import { tellSeller } from '../records/sellingNotice';
import { shopper } from '../records/shopper';
import { financialAccount, payout } from '../records/wallet';
import type { World } from '../server/World';
import { adCampaignsIn } from '../services/adverts/campaigns';
import { walletOf } from '../services/money/wallet';
import { boughtItems } from '../services/returns/boughtItem';
import { orderUsed } from '../services/secondHand/buy';
import { personalListingsIn } from '../services/secondHand/personalListings';
import { talkAbout } from '../services/secondHand/talks';
import { TERMS } from '../services/selling/sellerProfile';
import { shopperOf } from '../services/shopping/shopperOf';
import { talk } from './talk';
import { usedPhotos } from './usedGoods';

/**
 * In seconds, the unit of `world.timeIn`; negative values lie in the past.
 */
const DAY = 24 * 3600;

/**
 * `fields` overrides whatever `list` fills in, such as the photos, the id or the state.
 */
type Item = [title: string, categoryId: string, price: number, description: string, fields?: Partial<PersonalListing>];

/** One in each state that needs no buyer, and two on sale. */
const LISTED: Item[] = [
  [
    'Sewing machine without table',
    'home-appliances--sewing-machines',
    180_000,
    'Driven by hand. Sews straight and zigzag.',
    { state: 'DRAFT', photos: [] },
  ],
  ['Armchair, red', 'furniture--sofas', 95_000, 'Soft and clean. One of two.', { state: 'PENDING_REVIEW' }],
  [
    'Radio with two speakers',
    'electronics--radios',
    40_000,
    'Clear sound on all stations in Kampala.',
    { needsConfirmation: true },
  ],
  [
    'Dining table with four chairs',
    'dining-tables-and-chairs--dining-sets',
    320_000,
    'Pine wood, three years old. The chairs stand firmly.',
    { id: 'dining-table', packed: { weightKg: '48', lengthCm: '160', widthCm: '90', heightCm: '80' } },
  ],
  [
    'Gas cooker with two burners',
    'cookers-and-ovens--gas-cookers',
    110_000,
    'Burns with a blue flame. With pipe and regulator.',
    { state: 'REJECTED', rejectionReason: 'A photo shows a phone number. Take a new one without it.' },
  ],
  ['Mattress, 3 by 6', 'furniture--mattresses', 60_000, 'From the room of a student.', { state: 'UNAVAILABLE' }],
  [
    'Grey suit, size 50',
    'mens-clothing--suits',
    90_000,
    'Worn to work for one year.',
    { id: 'grey-suit', state: 'REMOVED', removedReason: 'You removed this item.' },
  ],
  [
    'Baby cot, white',
    'cots-and-bedding--baby-cots',
    130_000,
    'With mattress and a new mosquito net.',
    { state: 'AWAITING_FEE_PAYMENT' },
  ],
];

/**
 * `days` is the age of the sale, `order` overrides the defaults of the order, and `sale` tells
 * whether the thing was handed over. Without `fee`, a return has no payment attempt at all.
 */
interface Sold {
  days: number;
  order?: Partial<Order>;
  sale?: Partial<PersonalSale>;
  /** How the thing comes back, if it does. */
  back?: { state: string; reason: string; fee?: 'SUCCEEDED' | 'FAILED'; isReviewed?: boolean };
}

/**
 * Serves twice: as the order fields of a collected item, and in `sell` as the state that counts as
 * handed over.
 */
const COLLECTED = { state: 'COMPLETE' };

/**
 * Read by position, so an item without extra fields still needs its `{}`; without it, the sale
 * would be taken for the fields of the listing.
 */
const SOLD: [...Item, Sold][] = [
  [
    'Pram, blue',
    'prams-and-carriers--prams-and-strollers',
    120_000,
    'With rain cover.',
    {},
    { days: 0, order: { payment: 'AWAITING_PAYMENT' } },
  ],
  ['Home theatre, black', 'audio-and-speakers--home-theatres', 200_000, 'Five speakers and a remote.', {}, { days: 0 }],
  [
    'Bicycle for adults',
    'bicycles--mountain-bikes',
    260_000,
    'Eighteen gears and new brakes.',
    { packed: { weightKg: '15', lengthCm: '175', widthCm: '60', heightCm: '100' }, sellerPaysDelivery: true },
    { days: 1, order: { fulfilment: 'DELIVERY', stationId: undefined } },
  ],
  [
    'Gomesi, purple',
    'womens-clothing--gomesis',
    70_000,
    'Worn twice.',
    {},
    { days: 3, sale: { handedOverAt: 'then' } },
  ],
  [
    'School uniform, two sets',
    'childrens-clothing--school-uniforms',
    30_000,
    'For a boy of eight.',
    {},
    { days: 6, order: COLLECTED },
  ],
  [
    'Printer, black and white',
    'printers-scanners-ink--printers',
    150_000,
    'New toner.',
    {},
    { days: 30, order: COLLECTED },
  ],
  [
    'Power bank, small',
    'mobile-phones-accessories--power-banks',
    25_000,
    'Charges twice.',
    {},
    { days: 8, order: { state: 'CANCELLED' } },
  ],
  [
    'Leather shoes, size 42',
    'mens-shoes--formal-shoes',
    80_000,
    'Brown, with new soles.',
    {},
    { days: 9, order: COLLECTED, back: { state: 'AT_ORIGIN_PUDO', reason: 'They are too small.', fee: 'FAILED' } },
  ],
  [
    'Shoulder bag, black',
    'handbags--shoulder-bags',
    45_000,
    'Three pockets inside.',
    {},
    { days: 4, order: COLLECTED, back: { state: 'IN_RETURN_TRANSPORT', reason: 'The zip is broken.' } },
  ],
  [
    'White kanzu',
    'mens-clothing--kanzus',
    40_000,
    'For a height of 175 cm.',
    {},
    { days: 12, order: COLLECTED, back: { state: 'SELLER_COLLECTED', reason: 'Too long.', fee: 'SUCCEEDED' } },
  ],
  [
    'Small table with drawer',
    'furniture--sofas',
    35_000,
    'Stands well beside a bed.',
    {},
    { days: 13, order: COLLECTED, back: { state: 'AT_ORIGIN_PUDO', reason: 'A leg is loose.', isReviewed: true } },
  ],
];

/**
 * Adds one item to the front of the world's listings and returns the same record, which `sell`
 * goes on to change.
 */
function list(world: World, sellerId: string, [title, categoryId, price, description, fields]: Item): PersonalListing {
  const photos = usedPhotos(title, [categoryId, categoryId]);
  // `fields` is spread last, so the `photos: []` of a draft wins over the photos made from the
  // title.
  const added = personalListing({ sellerId, title, categoryId, price, description, photos, ...fields });
  personalListingsIn(world).unshift(added);
  return added;
}

/**
 * Takes a listing through as much of a sale as its row asks for: order, payment, handover, return
 * and fee. It stops at the first stage that the row doesn't reach.
 */
function sell(world: World, listing: PersonalListing, { days, order, sale, back }: Sold): void {
  // The extra hour keeps a sale of today in the past: 0 days means one hour ago, 3 days means 73
  // hours ago.
  const then = world.timeIn(-days * DAY - 3600);
  // The defaults describe a paid order for pickup. An order for delivery must set `stationId` to
  // undefined itself, or it would keep this pickup point.
  const placed = orderUsed(world, [listing], {
    customerId: 'somebody',
    payment: 'PAID',
    placedAt: then,
    changedAt: then,
    fulfilment: 'PICKUP',
    stationId: 'pudo-ntinda',
    ...order,
  });
  // Stored before the check below, so that an unpaid order exists in the world too.
  ordersIn(world).push(placed);
  // The pram ends here: its order awaits payment, so this function doesn't mark it as sold or give
  // it a time of sale.
  if (placed.payment !== 'PAID' || !listing.sale) return;
  // Just the presence of `handedOverAt` counts. The 'then' in the table is a mark and is never
  // stored; the time of the order is used instead.
  const isHandedOver = sale?.handedOverAt || placed.state === COLLECTED.state;
  listing.state = 'SOLD';
  Object.assign(listing.sale, { soldAt: then, handedOverAt: isHandedOver ? then : undefined });
  // The order holds a single listing, so the first item is the one that comes back. Its id ties
  // the return to the order.
  const [item] = boughtItems(placed);
  if (!back || !item) return;
  const { state, reason, fee, isReviewed = false } = back;
  const returned = itemReturn({
    orderId: placed.id,
    itemId: item.id,
    state,
    reason,
    requestedAt: then,
    refund: listing.price,
  });
  // The return is stored in two halves, the buyer's here and the seller's below, joined by
  // `returned.id`.
  itemReturnsIn(world).unshift(returned);
  const failure = fee === 'FAILED' ? 'There was not enough money on the number.' : undefined;
  // One attempt at most: FAILED carries the failure text, SUCCEEDED has none, and a row without
  // `fee` gives an empty list.
  const feePayments = fee ? [paymentAttempt({ status: fee, startedAt: then, decidedAt: then, failure })] : [];
  sellerReturnsIn(world).set(returned.id, sellerReturn({ feePayments, isReviewed }));
}

/** A customer who sells a lot: something in each state, sold things on their way there and back, money and news. */
export function addPersonalSelling(world: World, sellerId: string): void {
  // The seller accepts the terms by the id taken from `TERMS`, so the profile follows when that id
  // changes.
  sellerProfilesIn(world).set(sellerId, { customerId: sellerId, termsId: TERMS.terms_version_id });
  // `reverse` works in place, so the table is copied first; otherwise a second call would find it
  // turned round. Walking backwards and adding at the front leaves the listings in the order of
  // the table.
  for (const [title, categoryId, price, description, fields, sold] of [...SOLD].reverse()) {
    sell(world, list(world, sellerId, [title, categoryId, price, description, fields]), sold);
  }
  // Runs after the sold items, so these listings end up ahead of them. `listed` itself stays in
  // reverse order, which doesn't matter to the searches below.
  const listed = [...LISTED].reverse().map((item) => list(world, sellerId, item));

  const table = listed.find(({ title }) => title.startsWith('Dining table'));
  const buyer = shopper({ customerId: 'sarah-nambi', name: 'Sarah Nambi' });
  if (table) {
    talkAbout(world, table.id, buyer).messages = talk(world, [
      [buyer.customerId, 190, 'Good morning, is the table still there?'],
      [sellerId, 170, 'Yes, it is.'],
      [buyer.customerId, 160, 'How long is it?'],
    ]);
  }

  // The mattress isn't on sale, and its boost waits until it is again.
  const mattress = listed.find(({ state }) => state === 'UNAVAILABLE');
  if (mattress) {
    const name = `Boost ${mattress.id.slice(0, 12)}`;
    // The advert points to the listing by id; its name carries the first 12 characters of that id.
    const boost = { ownerId: sellerId, listingId: mattress.id, name, durationDays: 14, budget: 18_000 };
    adCampaignsIn(world).push(adCampaign({ ...boost, state: 'ACTIVE', startedAt: world.timeIn(-2 * DAY) }));
  }

  uncollectedItemsIn(world).push(
    uncollectedItem({ sellerId, name: 'Wall clock', collectBy: world.timeIn(6 * DAY) }),
    uncollectedItem({ sellerId, name: 'Suitcase on wheels', state: 'SELLER_RECEIVED' }),
  );
  const { name, phone } = shopperOf(world, sellerId);
  // Shows the last four digits alone: a number ending in 4567 becomes '•••• 4567'. The account and
  // the payout share this text, so the payout can be matched to its account.
  const msisdn = `•••• ${phone?.slice(-4)}`;
  // Changes the customer's wallet in place, so fields not named here keep their values.
  Object.assign(walletOf(world, sellerId), {
    earned: 185_000,
    accounts: [financialAccount({ accountHolderName: name, msisdn })],
    payouts: [payout({ amount: 60_000, account: msisdn, requestedAt: world.timeIn(-15 * DAY) })],
  });

  // The notice below repeats the reason and id of this listing, so both stay in step when the
  // table changes.
  const rejected = listed.find(({ state }) => state === 'REJECTED');
  // Written from oldest to newest; the times are worked out from the position.
  const news = [
    {
      kind: 'SELLING_RESTORED',
      title: 'You can sell again',
      body: 'Your account was checked.',
      isRead: true,
      target: undefined,
    },
    {
      kind: 'SELLER_RETURN_READY',
      title: 'An item came back',
      body: '“Leather shoes, size 42” waits at your pickup point.',
      target: { type: 'C2C_RETURN', id: 'leather-shoes' },
    },
    {
      kind: 'SELLER_ITEM_NOT_COLLECTED',
      title: 'The buyer did not come',
      body: 'Collect “Wall clock” at your pickup point.',
      target: { type: 'C2C_UNCOLLECTED', id: 'wall-clock' },
    },
    {
      kind: 'SELLER_ITEM_REJECTED',
      title: 'Your item needs a change',
      body: rejected?.rejectionReason ?? '',
      target: { type: 'C2C_LISTING', id: rejected?.id ?? '' },
    },
    {
      kind: 'SELLER_ITEM_SOLD',
      title: 'Your item is sold',
      body: 'Hand over “Home theatre, black” within two days.',
      target: { type: 'C2C_SALE', id: 'home-theatre' },
    },
  ];
  news.forEach((one, index) => {
    // With five notices, the first is dated five days back and the last one day back. A further
    // notice at the end moves the others back by a day.
    tellSeller(world, sellerId, { ...one, createdAt: world.timeIn((index - news.length) * DAY) });
  });
}
