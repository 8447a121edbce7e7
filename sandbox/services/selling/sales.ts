import { type Order, ordersIn } from '../../records/order';
import type { PersonalListing, PersonalSale } from '../../records/personalListing';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { boughtItems } from '../returns/boughtItem';
import { deadlineOf, returnsOf } from '../returns/piecesLeft';
import { stationOf } from '../secondHand/market';
import { personalListingsIn } from '../secondHand/personalListings';
import { isFinished } from '../shopping/isFinished';
import { shopParts } from '../shopping/orderView';
import { FEE_PERCENT } from './sellerProfile';

const TIME_TO_HAND_OVER = 48 * 3600 * 1000;
/** How long after a thing was packed an agent comes for it. */
const AGENT_COMES_AFTER = 10_000;

export interface Sale {
  listing: PersonalListing;
  sale: PersonalSale;
  /** The order as this seller sees it. */
  order: Order;
  lineId: string;
}

/** What the seller has sold, newest first. */
export function salesOf(world: World, sellerId: string): Sale[] {
  return personalListingsIn(world).flatMap((listing) => {
    const { sale } = listing;
    const order =
      sale?.soldAt && listing.sellerId === sellerId && ordersIn(world).find(({ id }) => id === sale.orderId);
    if (!sale || !order) return [];
    const line = shopParts(order).find(({ items }) => items.some(({ offerId }) => offerId === listing.id));
    return line ? [{ listing, sale, order: line.order, lineId: line.lineId }] : [];
  });
}

export function saleOfLine(world: World, sellerId: string, lineId: unknown): Sale {
  const found = salesOf(world, sellerId).find((one) => one.lineId === lineId);
  if (!found) throw new Refusal(404, 'This sale does not exist.');
  return found;
}

const CANCELLED = ['CANCELLED', 'CUSTOMER_CANCELLED'];
const NOT_RETURNED = ['RETURN_CANCELLED', 'HANDOVER_EXPIRED'];

export const saleFee = ({ price }: PersonalListing) => Math.floor(price * FEE_PERCENT) / 100;

export const proceedsOf = ({ listing, sale }: Sale) => listing.price - saleFee(listing) - sale.deliveryCovered;

export function handoverStatus({ sale, order }: Sale): 'OPEN' | 'RECEIVED' | 'CANCELLED' {
  if (CANCELLED.includes(order.state)) return 'CANCELLED';
  return sale.handedOverAt ? 'RECEIVED' : 'OPEN';
}

/** Where the money of a sale is. It belongs to its seller when the buyer can no longer return the thing. */
export function settlementOf(world: World, one: Sale) {
  const { listing, order } = one;
  if (handoverStatus(one) === 'CANCELLED') return 'NO_EARNING';
  const item = boughtItems(order).find(({ productId }) => productId === listing.id);
  if (item && returnsOf(world, item).some(({ state }) => !NOT_RETURNED.includes(state))) return 'REFUNDED';
  if (!isFinished(order)) return 'NOT_YET_EARNED';
  return world.now() < deadlineOf(order) ? 'PENDING' : 'AVAILABLE_OR_PAID';
}

/** Whether the seller can hand over a thing now: an agent has come for it, or a pickup point takes it. */
export function canHandOver(world: World, one: Sale): boolean {
  const { sale, order } = one;
  if (handoverStatus(one) !== 'OPEN') return false;
  return order.fulfilment === 'PICKUP' || world.now() >= Date.parse(sale.packedAt ?? '') + AGENT_COMES_AFTER;
}

export const canPack = (one: Sale) =>
  handoverStatus(one) === 'OPEN' && one.order.fulfilment === 'DELIVERY' && !one.sale.packedAt;

export function saleView(world: World, one: Sale, feeOwed: number) {
  const { listing, sale, order, lineId } = one;
  const station = order.fulfilment === 'PICKUP' ? stationOf(listing) : undefined;
  const settlement = settlementOf(world, one);
  const isEarned = settlement === 'PENDING' || settlement === 'AVAILABLE_OR_PAID';
  return {
    order_line_id: lineId,
    item: listing.title,
    photo: listing.photos[0]?.url ?? null,
    parcel_number: order.number.replace('MRV', 'PCL'),
    order_number: order.number,
    item_price: listing.price.toFixed(2),
    expected_platform_fee: saleFee(listing).toFixed(2),
    locked_platform_fee_percent: FEE_PERCENT,
    delivery_fee_you_covered: sale.deliveryCovered.toFixed(2),
    expected_proceeds: proceedsOf(one).toFixed(2),
    your_proceeds: (isEarned ? proceedsOf(one) : 0).toFixed(2),
    direct_delivery: order.fulfilment === 'DELIVERY',
    dropoff_station: station ? { name: station.name, address: station.address } : null,
    dropoff_due_at: new Date(Date.parse(sale.soldAt ?? '') + TIME_TO_HAND_OVER).toISOString(),
    dropoff_status: handoverStatus(one),
    can_mark_direct_ready: canPack(one),
    can_confirm_dropoff: canHandOver(world, one),
    collected_at: isFinished(order) ? (order.changedAt ?? order.placedAt) : null,
    settlement,
    payable_from: settlement === 'PENDING' ? new Date(deadlineOf(order)).toISOString() : null,
    returned_sale_fee_owed: feeOwed.toFixed(2),
  };
}
