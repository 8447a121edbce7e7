/*
 * Handlers that play everybody around a person who sells second-hand things: the buyer, the fee's
 * payment, and the review of the item. Most of them pick a listing through itemFor, or its sale
 * through saleFor, with a condition that says which state will do. A typical path is review, sale,
 * hand-over and return, and these conditions stop a step from being taken on an item that isn't
 * ready for it. The handlers change the world's own lists and records, so later calls see the
 * result.
 */
import { agentCustomersIn } from '../records/agentCustomer';
import { itemReturn, itemReturnsIn } from '../records/itemReturn';
import { ordersIn } from '../records/order';
import type { PersonalListing } from '../records/personalListing';
import { sellerReturnsIn } from '../records/sellerReturn';
import { tellSeller } from '../records/sellingNotice';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { boughtItems } from '../services/returns/boughtItem';
import { orderUsed } from '../services/secondHand/buy';
import { changeListing, personalListingsIn } from '../services/secondHand/personalListings';
import { type Sale, salesOf } from '../services/selling/sales';
import { enter } from '../services/shopping/orderJourney';

/** The item of this id or title, or the newest one of the agent's customers that will do. */
function itemFor({ world, body }: Call, willDo: (one: PersonalListing) => boolean): PersonalListing {
  // The same field holds an id or a title. Without it, only listings whose seller is in
  // agentCustomersIn count.
  const wanted = text(body.item);
  const isOwn = (one: PersonalListing) => agentCustomersIn(world).some(({ customerId }) => customerId === one.sellerId);
  // willDo must hold even for a named item, so naming one in the wrong state gives the 404. find
  // stops at the first match, so "newest" depends on the list being ordered newest first.
  const found = personalListingsIn(world).find(
    (one) => willDo(one) && (wanted ? one.id === wanted || one.title === wanted : isOwn(one)),
  );
  if (!found) throw new Refusal(404, 'This world has no such item.');
  return found;
}

/**
 * Finds the listing through itemFor, with SOLD added to the caller's condition, and then the
 * seller's sale of it. Callers get the sale together with its order.
 */
function saleFor(call: Call, willDo: (one: PersonalListing) => boolean): Sale {
  const listing = itemFor(call, (one) => one.state === 'SOLD' && willDo(one));
  // Compares the objects themselves, not their ids: salesOf has to hand out the very listing that
  // personalListingsIn holds, and a copy would never match.
  const found = salesOf(call.world, listing.sellerId).find((one) => one.listing === listing);
  if (!found) throw new Refusal(404, 'This item was not sold here.');
  return found;
}

export const levers: OpenRoutes = {
  // Somebody else buys and pays it.
  'POST /sell-item': (call) => {
    const { world, body } = call;
    const listing = itemFor(call, ({ state }) => state === 'ACTIVE');
    // The order is placed as already paid. With body.direct it is a delivery without a station;
    // otherwise it is collected at a pickup point.
    const placed = orderUsed(world, [listing], {
      customerId: 'somebody',
      payment: 'PAID',
      placedAt: world.timeIn(0),
      fulfilment: body.direct ? 'DELIVERY' : 'PICKUP',
      stationId: body.direct ? undefined : 'pudo-ntinda',
    });
    // New orders go to the front, so a search from the start meets this one first.
    ordersIn(world).unshift(placed);
    return { item: listing.id, number: placed.number };
  },
  // Its seller hands it over without the app.
  'POST /hand-over-item': (call) => {
    // An item that was handed over already does not match, so a second call is refused and the
    // first time stays.
    const { sale, order } = saleFor(call, (one) => !one.sale?.handedOverAt);
    sale.handedOverAt = call.world.timeIn(0);
    return { number: order.number };
  },
  // Its buyer had it, and brings it back.
  'POST /return-item': (call) => {
    const { world, body } = call;
    const { listing, sale, order } = saleFor(call, () => true);
    const item = boughtItems(order).find(({ productId }) => productId === listing.id);
    // A return implies a hand-over. An earlier time is kept, and only a missing one is filled in.
    sale.handedOverAt ??= world.timeIn(0);
    // Prefers the order stored in the world, so that the COMPLETE state is entered there; the
    // sale's own order serves if none has this id.
    const whole = ordersIn(world).find(({ id }) => id === order.id) ?? order;
    enter(whole, { state: 'COMPLETE', changedAt: world.timeIn(0), shop: listing.sellerId });
    const returned = itemReturn({
      orderId: order.id,
      itemId: item?.id,
      requestedAt: world.timeIn(0),
      state: text(body.state) || 'AT_ORIGIN_PUDO',
      reason: 'It is not as described.',
      refund: listing.price,
    });
    itemReturnsIn(world).unshift(returned);
    return { return: returned.id };
  },
  // The payment of a sale fee that waits goes through, or fails.
  'POST /settle-sale-fee': ({ world, body }) => {
    const payments = [...sellerReturnsIn(world).values()].flatMap(({ feePayments }) => feePayments);
    // The first payment in PROCESSING is settled, whoever the seller is. Any truthy body.failed
    // makes it fail.
    const waiting = payments.find(({ status }) => status === 'PROCESSING');
    if (!waiting) throw new Refusal(404, 'No sale fee waits for its payment.');
    Object.assign(waiting, { status: body.failed ? 'FAILED' : 'SUCCEEDED', decidedAt: world.timeIn(0) });
  },
  // Somebody changes the item meanwhile: its version rises.
  'POST /change-item': (call) => {
    const { price, state } = call.body;
    const listing = itemFor(call, () => true);
    // Only the given fields go into the change, so the others keep their values. A price of
    // "25000" becomes the number 25000, while 0 or an empty text counts as not given.
    const change = {
      ...(price ? { price: Number(price) } : {}),
      ...(state ? { state: state as PersonalListing['state'] } : {}),
    };
    return { item: listing.id, version: changeListing(listing, change).version };
  },
  // Marevo has looked at an item that waits for it.
  'POST /review-item': (call) => {
    const listing = itemFor(
      call,
      ({ state, assistedReview }) => state === 'PENDING_REVIEW' || assistedReview === 'WAITING',
    );
    const reason = text(call.body.refuse);
    const isDraft = listing.state === 'DRAFT';
    // A refusal also clears assistedReview: a WAITING left there would make this lever pick the
    // rejected item again. On approval, a draft stays a draft until its seller finishes, while an
    // item in PENDING_REVIEW goes on sale at once.
    if (reason) changeListing(listing, { state: 'REJECTED', rejectionReason: reason, assistedReview: undefined });
    else if (isDraft) changeListing(listing, { assistedReview: 'APPROVED' });
    else changeListing(listing, { state: 'ACTIVE' });
    tellSeller(call.world, listing.sellerId, {
      kind: reason ? 'SELLER_ITEM_REJECTED' : 'SELLER_ITEM_APPROVED',
      title: reason ? 'Your item needs a change' : isDraft ? 'Your item can go on sale' : 'Your item is on sale',
      body:
        reason ||
        `“${listing.title}” was checked.${isDraft ? ' Tap "Finish selling" under "My items", then "Put approved item on sale".' : ''}`,
      target: { type: 'C2C_LISTING', id: listing.id },
    });
    return { item: listing.id, state: listing.state };
  },
};
