import type { Order, OrderedItem } from '../../records/order';
import { statedOf } from '../../samples/offerFacts';
import { asPaid } from './asPaid';
import { isCarried } from './isCarried';
import { isCollectedAtShop } from './isCollectedAtShop';
import { partPurchase } from './specialGoods';

const sum = (items: OrderedItem[]) => items.reduce((total, { price, quantity }) => total + price * quantity, 0);

/** An order as one of its shops sees it. */
const seenBy = (order: Order, state: string): Order =>
  state === order.state ? order : { ...order, state, collectable: state === 'READY_FOR_PICKUP' };

const DISPATCHED = ['PICKED_UP', 'OUT_FOR_DELIVERY'];

/** The states between the shop's yes and the end of an order. */
const TRAVELS = [
  'PREPARING',
  'READY',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  ...DISPATCHED,
  'MARKED_DELIVERED',
  'CUSTOMER_CONFIRMED',
  'READY_FOR_PICKUP',
  'CUSTOMER_COLLECTED',
];

/** Names a code, a file or a service of an order, such as where it is opened. */
export const itemIdOf = (order: Pick<Order, 'id'>, { offerId }: OrderedItem) => `${order.id}-${offerId}`;

/** A code or a repair stays with its shop while the goods of other shops travel. Opened codes are with their buyer. */
function stateFor(order: Order, own: OrderedItem[]): string {
  if (own.every((item) => order.openedItems.includes(itemIdOf(order, item)))) return 'COMPLETE';
  const { state, items } = order;
  return TRAVELS.includes(state) && items.some(isCarried) && !own.some(isCarried) ? 'MERCHANT_ACCEPTED' : state;
}

/**
 * The parts of an order, one for each shop: each is delivered by itself, and may be further than the others. Each used
 * thing is a part of its own.
 */
export function shopParts(order: Order) {
  const { id, items, isSecondHand, partStates } = order;
  const partOf = ({ offerId, shop }: OrderedItem) => (isSecondHand ? offerId : shop.id);
  const parts = new Map(items.map((item) => [partOf(item), item.shop]));
  return [...parts].map(([part, shop]) => {
    const own = items.filter((item) => partOf(item) === part);
    return {
      shop,
      lineId: `${id}-${part}`,
      groupId: `group-${id}-${part}`,
      order: seenBy(order, partStates[shop.id] ?? stateFor(order, own)),
      items: own,
    };
  });
}

export type ShopPart = ReturnType<typeof shopParts>[number];

/** The states in which the customer has the goods: only then can a problem be reported. */
const RECEIVED = [
  'CUSTOMER_CONFIRMED',
  'SETTLEMENT_ELIGIBLE',
  'COMPLETE',
  'DISPUTED',
  'HELD_FOR_INVESTIGATION',
  'RESOLVED_REFUND',
  'RESOLVED_RELEASE',
];

const WITH_THE_SHOP = ['NEW', 'MERCHANT_NOTIFIED', 'MERCHANT_ACCEPTED', 'PREPARING', 'READY', 'SUBSTITUTION_OFFERED'];

/** How far the goods are on their way to the customer or the pickup point. Nobody carries what the shop still has. */
function groupState(order: Order): string {
  if (!WITH_THE_SHOP.includes(order.state)) return order.state;
  return isCollectedAtShop(order) ? 'UNASSIGNED' : 'AWAITING_RIDER_ASSIGNMENT';
}

/** What its shop stated of an item. */
function listedFacts(item: OrderedItem) {
  const { sku, madeIn, warranty, condition, refurbished } = statedOf(item);
  return (
    sku && {
      condition_label: condition?.label,
      refurbished,
      sku,
      manufacturing_country_name: madeIn,
      warranty: warranty && { summary: `${warranty.months} months of warranty` },
    }
  );
}

/** The person who receives the order in place of its customer, and has yet to confirm that. */
const recipientOf = ({ id, recipient }: Order) =>
  recipient && { ...recipient, confirmed: false, notice_status: null, link: `https://marevo.test/receive/${id}` };

/** The two hours of a delivery at a time that the customer has chosen. */
export const windowFrom = (start: string) => ({
  earliest: start,
  latest: new Date(Date.parse(start) + 2 * 3_600_000).toISOString(),
});

const timeOf = ({ deliverAt, estimate }: Order) =>
  deliverAt
    ? {
        delivery_timing: 'SCHEDULED',
        delivery_scheduled_for: deliverAt,
        delivery_window_end: (estimate ?? windowFrom(deliverAt)).latest,
      }
    : { delivery_timing: 'ASAP' };

/** The row of an order in the customer's list. */
export function orderSummary({ id, state, placedAt, fulfilment }: Order) {
  return { order_id: id, state, rollup_state: state, created_at: placedAt, fulfillment_type: fulfilment };
}

/** All that the customer sees of an order. */
export function orderRecord(order: Order) {
  const { state, fulfilment, changedAt, placedAt } = order;
  const { deliveryFee } = asPaid(order);
  const parts = shopParts(order);
  return {
    order: { ...orderSummary(order), commerce_model: 'B2C', ...timeOf(order) },
    recipient: recipientOf(order),
    rollup_state: state,
    is_restaurant_order: false,
    lines: parts.map(({ shop, lineId, groupId, items, order: part }) => ({
      order_line_id: lineId,
      merchant_id: shop.id,
      merchant: { business_name: shop.name },
      line_state: part.state,
      line_subtotal: String(order.neverPaid.includes(shop.id) ? 0 : sum(items)),
      fulfillment_group_id: groupId,
      fulfillmentGroup: {
        type: fulfilment,
        state: groupState(part),
        merchant_dispatched_at: DISPATCHED.includes(part.state) ? (changedAt ?? placedAt) : null,
        pin_confirmed_at: RECEIVED.includes(part.state) ? (changedAt ?? placedAt) : null,
      },
    })),
    purchased_items: parts.flatMap(({ lineId, items }) =>
      items.map((item, index) => ({
        order_line_item_id: `${lineId}-${index + 1}`,
        order_line_id: lineId,
        product_id: item.productId,
        merchant_product_id: item.offerId,
        product_name: item.name,
        quantity: item.quantity,
        variant_options: item.variantOptions,
        ...listedFacts(item),
        ...partPurchase(item.productId),
      })),
    ),
    delivery:
      deliveryFee > 0 || fulfilment === 'DELIVERY'
        ? {
            total: String(deliveryFee),
            factors_line: order.isBroughtByShop ? 'The merchant’s own team brings it.' : null,
          }
        : undefined,
  };
}
