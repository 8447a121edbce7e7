/*
 * Puts sample orders of one customer into a sandbox world, each in a situation of its own, such as
 * a split gift, a closed pickup point, returns, a failed payment or refunds. An order is added
 * first, because its id then ties travel, returns, payments, refunds and further fields to it. All
 * results land in collections reached through the `World`; nothing is returned. The constants
 * above the function hold the fixed parts, while times are worked out from the world on each call.
 */
import { type ItemReturn, itemReturn, itemReturnsIn } from '../records/itemReturn';
import type { Order } from '../records/order';
import { orderPaymentsIn, paymentAttempt } from '../records/orderPayment';
import { travelOf } from '../records/orderTravel';
import { refund, refundsIn } from '../records/refund';
import { type FurtherFields, furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { boughtItems } from '../services/returns/boughtItem';
import { orderTotal } from '../services/shopping/orderTotal';
import { addOrders } from './addOrders';
import { ordered } from './customerShopping';

/**
 * In seconds, the unit given to `world.timeIn`; a negative count reaches into the past, so `-24 *
 * HOUR` is -86,400, one day ago.
 */
const HOUR = 3600;

/** Further fields of an order: the end of the path, the record that gets them, and the fields. */
type Told = [path: string, where: Record<string, unknown>, fields: Record<string, unknown>];

/** A surprise for a sister in Mbarara: sizes, and a repaired phone. */
const GIFT: Partial<Order> = {
  state: 'OUT_FOR_DELIVERY',
  recipient: { name: 'Sarah Nansubuga', phone: '+256772610845' },
  gift: {
    recipientName: 'Sarah Nansubuga',
    recipientPhone: '+256772610845',
    message: 'For your new school. We are proud of you!',
    senderName: 'Amina and the children',
    instructions: 'Please don’t say who sent it.',
  },
  promotions: [{ code: 'SOMA', off: 70_000 }],
  discount: 70_000,
};

/**
 * A function because `late` is known only once there is a world. An empty path end means the order
 * itself. The tracking entry looks for `available: true` and turns that very field to false.
 * `/packages` comes twice since the two entries look for different records.
 */
const toldOfGift = (late: string): Told[] => [
  ['', { total: '5000' }, { factors_line: 'Three shops, one motorcycle each.' }],
  ['/logistics', { split: true }, { summary: 'It is too much for one motorcycle.' }],
  ['/customs', {}, { any_cross_border: true, parts: [{ applies: true, text: 'Customs for the phone are paid.' }] }],
  ['/tracking', { available: true }, { available: false, message: 'The Delivery Partner’s phone is off.' }],
  ['/packages', { delay: { reason: 'Heavy rain on Bombo Road.' } }, { delay: { previous_estimate: { latest: late } } }],
  [
    '/packages',
    { several_packages: true },
    { without_tracking_number: [{ merchant: 'Owino Traders', text: 'The socks come without a number.' }] },
  ],
];

/** A pickup point that is closed for some days. */
const closedStation = (from: string, to: string, next_opening_at: string): FurtherFields => ({
  path: '/consumer/*',
  // Only records with opening hours name a time zone. Looking for `is_open_now: true` would find none in the evening.
  where: { station: { id: 'pudo-ntinda' }, timezone: 'Africa/Kampala' },
  fields: {
    status: 'TEMPORARILY_CLOSED',
    is_open_now: false,
    today_hours: [],
    next_opening_at,
    exception: { reason: 'The shop moves to the house next door', from, to },
  },
});

/**
 * The two reorder entries look for the empty value that they replace, a `notice` of null and an
 * empty `skipped`. The umbrella must stay among the items of the order that gets these fields.
 */
const toldOfReceived: Told[] = [
  ['/pricing', { merchant_product_id: 'umbrella--owino' }, { authenticity_report: 'CONFIRMED' }],
  ['/tracking-issues', { issue_type: 'WRONG_TIMESTAMP' }, { status_text: 'Answered', resolution: 'It came at 16:40.' }],
  ['/reorder', { notice: null }, { notice: 'Two of these shops have moved since then.' }],
  // Sold out since the customer has seen the prices.
  [
    '/reorder',
    { skipped: [] },
    { skipped: [{ key: 'umbrella--owino', name: 'Umbrella', message: 'The last one was just sold.' }] },
  ],
];

/** By product: how far its return is. */
const RETURNS: Record<string, Partial<ItemReturn>> = {
  'steam-iron': { state: 'AWAITING_SECOND_HANDOVER', condition: 'USED_GOOD' },
  umbrella: { state: 'HANDOVER_EXPIRED' },
  'saucepan-with-lid': { state: 'AWAITING_MERCHANT_DECISION', condition: 'USED_DAMAGED', evidence: ['PHOTO'] },
  'fast-charger-with-cable': { state: 'REFUND_COMPLETED', isPayoutChosen: true },
  'school-bag': { state: 'SECOND_HANDOVER_COMPLETED' },
};

/** Orders of which the server tells more than of others. */
export function addToldOrders(world: World, customerId: string): void {
  const add = addOrders(world, customerId);
  // Joins the order's id and the end of the path: id X with '/customs' gives
  // `/consumer/orders/X/customs`. It appends, so telling the same thing twice leaves two entries.
  const tell = ({ id }: Order, told: Told[]) =>
    furtherFieldsIn(world).push(
      ...told.map(([path, where, fields]) => ({ path: `/consumer/orders/${id}${path}`, where, fields })),
    );

  // The goods come from three shops, which the line about three motorcycles in `toldOfGift` relies
  // on.
  const gift = add('MRV-104501', 0.1, {
    ...GIFT,
    items: ordered(world, {
      'school-shoes-black-36--owino': 1,
      'school-shoes-black-42--owino': 1,
      'kirabo-plus-128-gb--phone-clinic': 1,
      'school-uniform-shirt-and-shorts--school-centre': 2,
    }),
  });
  // Changes the travel record in place. The sentence about rain must stay the same as the one that
  // the `/packages` entry looks for.
  Object.assign(travelOf(world, gift.id), { delay: 'Heavy rain on Bombo Road.', isSplit: true });
  tell(gift, toldOfGift(world.timeIn(HOUR)));

  // Keeps the first ten characters, the calendar date, of a time that many days away.
  const day = (days: number) => world.timeIn(days * 24 * HOUR).slice(0, 10);
  const waits = add('MRV-104502', 1, {
    state: 'READY_FOR_PICKUP',
    collectable: true,
    fulfilment: 'PICKUP',
    stationId: 'pudo-ntinda',
    recipient: { name: 'Joseph Okello', phone: '+256701556201' },
    items: ordered(world, { 'baby-nappies-40-pieces-4-9-kg--wandegeya-pharmacy': 2 }),
  });
  tell(waits, [['', { confirmed: false }, { notice_status: 'EMAILED' }]]);
  // Closed from yesterday until the day after tomorrow. It opens a day later at 05:00 UTC, which
  // is 08:00 in Kampala. The station is the one this order names.
  furtherFieldsIn(world).push(closedStation(day(-1), day(2), `${day(3)}T05:00:00Z`));

  // These five products are the keys of `RETURNS`, so one order shows five different states of a
  // return.
  const received = add('MRV-104503', 4, {
    state: 'COMPLETE',
    deliveryStates: ['DELIVERED'],
    items: ordered(world, {
      'steam-iron--phone-centre': 1,
      'umbrella--owino': 1,
      'saucepan-with-lid--owino': 1,
      'fast-charger-with-cable--phone-centre': 1,
      'school-bag--owino': 1,
    }),
  });
  const [parcelId, requestedAt] = [`parcel-group-${received.id}-phone-centre`, world.timeIn(-24 * HOUR)];
  travelOf(world, received.id).reports.push({ id: 'issue-1', parcelId, kind: 'WRONG_TIMESTAMP', requestId: 'issue-1' });
  tell(received, toldOfReceived);
  // The entry of `RETURNS` is spread last, so its state and condition win. A product without an
  // entry spreads `undefined`, which adds nothing, and its return keeps what `itemReturn` gives
  // it.
  for (const { id: itemId, productId, paid } of boughtItems(received)) {
    itemReturnsIn(world).push(
      itemReturn({ orderId: received.id, itemId, requestedAt, refund: paid, ...RETURNS[productId] }),
    );
  }

  const [dish] = ordered(world, { rolex: 2 });
  // Without a dish from `ordered` this order is left out, and the others are still added. The
  // choices go onto a copy of the item.
  if (dish) {
    const items = [{ ...dish, choices: ['Three eggs', 'No onions'] }];
    add('MRV-104504', 0.02, { state: 'PREPARING', items });
  }

  const failed = add('MRV-104505', 0.05, {
    state: 'NEW',
    payment: 'AWAITING_PAYMENT',
    items: ordered(world, { 'sugar-1-kg--kasozi': 2 }),
  });
  const failure = 'The number 0772 345 678 has too little money.';
  const startedAt = world.timeIn(-HOUR);
  // Comes after `add`, since both the key and the amount are taken from the finished order. The
  // attempt began an hour ago and the link runs for 20 more hours.
  orderPaymentsIn(world).set(failed.id, {
    attempts: [paymentAttempt({ status: 'FAILED', amount: orderTotal(failed), startedAt, failure })],
    link: { id: 'link-1', endsAt: world.timeIn(20 * HOUR) },
  });

  const { id: orderId } = add('MRV-104506', 3, {
    state: 'CANCELLED',
    promotions: [{ code: 'KARIBU', off: 2_450 }],
    discount: 2_450,
    items: ordered(world, { 'super-rice-5-kg--kasozi': 1 }),
  });
  // Two refunds of one order, 27,050 together. Both are posted and differ in how far the payout
  // came.
  refundsIn(world).push(
    refund({ orderId, amount: 22_050, status: 'POSTED', payout: 'FAILED' }),
    refund({ orderId, amount: 5_000, status: 'POSTED', payout: 'PROVIDER_SENT' }),
  );

  // `as const` keeps values such as 'COMPLETE' as literal types when they are spread into both
  // orders. Only the first of the two gets a return.
  const fromPerson = { state: 'COMPLETE', isSecondHand: true, fulfilment: 'PICKUP', stationId: 'pudo-ntinda' } as const;
  const goesBack = add('MRV-104507', 6, { ...fromPerson, items: ordered(world, { 'steam-iron--phone-centre': 1 }) });
  for (const { id: itemId, paid } of boughtItems(goesBack)) {
    itemReturnsIn(world).push(
      itemReturn({ orderId: goesBack.id, itemId, requestedAt: world.timeIn(-HOUR), refund: paid }),
    );
  }
  add('MRV-104508', 40, { ...fromPerson, items: ordered(world, { 'umbrella--owino': 1 }) });
}
