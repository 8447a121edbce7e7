import type { Order } from '../../records/order';
import type { PersonalSale } from '../../records/personalListing';
import type { World } from '../../server/World';
import { partFacts } from '../secondHand/partFacts';
import { personalListingsIn } from '../secondHand/personalListings';
import { isCancelled, isFinished } from './isFinished';
import { type orderRecord, shopParts } from './orderView';
import { collectBy, pickupPointOf } from './parcels';

/** Where the things are: at a pickup point, or with somebody who brings them. */
function collectionState(order: Order, sale: PersonalSale | undefined): string {
  const isBrought = order.fulfilment === 'DELIVERY';
  if (isCancelled(order)) return 'CANCELLED';
  if (order.payment !== 'PAID') return 'PAYMENT_REQUIRED';
  if (isFinished(order)) return isBrought ? 'DIRECT_DELIVERED' : 'COLLECTED';
  if (order.state === 'READY_FOR_PICKUP') return 'READY';
  const isOnItsWay = order.state === 'OUT_FOR_DELIVERY' || sale?.handedOverAt;
  if (isOnItsWay) return isBrought ? 'DIRECT_HANDOVER_READY' : 'ON_THE_WAY';
  if (sale?.packedAt) return 'DIRECT_WAITING_FOR_AGENT';
  return isBrought ? 'DIRECT_WAITING_FOR_SELLER' : 'WAITING_FOR_SELLER';
}

/** An order of things bought from people, as the customer sees it. */
export function secondHandRecord(world: World, order: Order, record: ReturnType<typeof orderRecord>) {
  const station = pickupPointOf(order);
  const listings = personalListingsIn(world);
  const parts = shopParts(order);
  /** Each thing is a part of its own: people bring theirs when they can. */
  const partAt = (index: number) => parts[index]?.order ?? order;
  return {
    ...record,
    order: { ...record.order, commerce_model: 'C2C' },
    // A customer who has the things has given the PIN for them.
    lines: record.lines.map((line, index) => ({
      ...line,
      fulfillmentGroup: {
        ...line.fulfillmentGroup,
        pin_confirmed_at: isFinished(partAt(index)) ? (order.changedAt ?? order.placedAt) : null,
      },
    })),
    purchased_items: record.purchased_items.map((item) => {
      const listing = listings.find(({ id }) => id === item.merchant_product_id);
      const compatibility = listing && partFacts(listing);
      return { ...item, ...(compatibility && { motors_purchase: { compatibility } }) };
    }),
    c2c_collection: order.items.map(({ offerId, name, price }, index) => {
      const state = collectionState(partAt(index), listings.find(({ id }) => id === offerId)?.sale);
      return {
        line_id: record.purchased_items[index]?.order_line_id,
        name,
        price: String(price),
        state,
        station: station ? { name: station.name, address: station.address } : null,
        deadline: state === 'READY' ? collectBy(partAt(index)) : null,
      };
    }),
  };
}
