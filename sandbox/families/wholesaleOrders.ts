/*
 * Carries a purchase order from its draft to the handover and helps a business buy the same goods
 * again. A draft is created from one shop's offers, changed, quoted and then submitted with the
 * version and total that the client saw. Quantities are checked when the draft is created, when
 * its lines change and, unless a price was agreed, again at submission. Submitting also records
 * the unit price of each line in the order.
 */
import { newPin } from '../records/newPin';
import { type WholesaleOrder, wholesaleOrdersIn } from '../records/wholesaleOrder';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { approvalCheck, requireApproval } from '../services/wholesale/approvals';
import { type Buyer, buyerRoutes } from '../services/wholesale/buyerRoutes';
import { marevoDelivery } from '../services/wholesale/delivery';
import { isBroughtFree } from '../services/wholesale/freeDelivery';
import {
  money,
  offerById,
  photoOf,
  priceFor,
  quantityProblem,
  shopMinimum,
  shopView,
} from '../services/wholesale/offers';
import {
  addOrder,
  changeOrder,
  goodsTotal,
  orderFor,
  orderTotal,
  requireState,
  requireVersion,
  unitPrice,
} from '../services/wholesale/orders';
import { orderRow, orderView, PAYMENT_LIMIT } from '../services/wholesale/orderView';
import { destinationOf, placesOf, registeredPlace } from '../services/wholesale/places';
import { copyToCart } from '../services/wholesale/stockLists';

/** Refuses what its shop does not sell in this quantity, or no longer has. */
function requireStock(world: World, lines: WholesaleOrder['lines']): void {
  // Stops at the first line with a problem and puts the offer's name in front, because an order
  // can hold several products.
  for (const { offerId, quantity } of lines) {
    const offer = offerById(world, offerId);
    const problem = quantityProblem(offer, quantity);
    if (problem) throw new Refusal(422, `${offer.name}: ${problem}`);
  }
}

/** The products that a business has bought. One that it bought several times is listed once, as bought last. */
function recentProducts(world: World, orders: WholesaleOrder[]) {
  const bought = orders.filter(({ paid }) => paid).flatMap(({ lines }) => lines);
  // Since findIndex gives the first place of an offer, only its first line is kept: for A, B, A at
  // places 0, 1 and 2, the lines at 0 and 1 stay. That line is the latest purchase as long as the
  // orders come newest first.
  const isLast = ({ offerId }: (typeof bought)[number], place: number) =>
    bought.findIndex((one) => one.offerId === offerId) === place;
  return bought.filter(isLast).map(({ offerId, quantity }) => {
    const offer = offerById(world, offerId);
    return {
      offer_id: offerId,
      product_name: offer.name,
      supplier_name: shopView(offer.shopId).business_name,
      photo_url: photoOf(offer),
      last_quantity: quantity,
      last_trade_unit: offer.tradeUnit,
    };
  });
}

/** What a client's call changes in a draft. */
function draftChange(world: World, order: WholesaleOrder, body: Record<string, unknown>): Partial<WholesaleOrder> {
  // Collects the changes in a separate object and leaves the order itself alone, so a refusal
  // halfway does not leave a draft partly changed.
  const change: Partial<WholesaleOrder> = {};
  if (Array.isArray(body.lines)) {
    // The lines sent replace the whole selection, but they cannot add a product, because the loop
    // runs over the lines the order already has. A line that is left out, or whose quantity is 0
    // or no number, is dropped: with A and B in the draft, sending only A with 3 keeps A at 3 and
    // removes B.
    const wanted = new Map(body.lines.map(record).map((line) => [line.merchant_product_id, Number(line.quantity)]));
    change.lines = order.lines.flatMap((line) => {
      const quantity = wanted.get(`stock-${line.offerId}`);
      return quantity ? [{ ...line, quantity }] : [];
    });
    if (change.lines.length === 0) throw new Refusal(422, 'Keep at least one product in the order.');
    requireStock(world, change.lines);
  }
  if (body.destination_type === 'PUDO_STATION') {
    change.destination = { type: 'PUDO_STATION', id: text(body.pudo_station_id) };
  }
  if (body.destination_type === 'MERCHANT_LOCATION') {
    // Without a delivery_location_id the goods go to the registered place of the business. Either
    // id must then be among its saved places.
    const id = text(body.delivery_location_id) || registeredPlace(world, order.businessId).id;
    const isSaved = placesOf(world, order.businessId).some((place) => place.id === id);
    if (!isSaved) throw new Refusal(404, 'This place is no longer saved.');
    change.destination = { type: 'MERCHANT_LOCATION', id };
  }
  // The result is dropped: the call is made with the new destination merged in, so an error from
  // it stops the change before it is stored.
  if (change.destination) destinationOf(world, { ...order, ...change });
  if (body.delivery_mode) change.deliveryMode = body.delivery_mode as WholesaleOrder['deliveryMode'];
  // Sending delivery_options without a vehicle_preference clears the earlier choice, and the quote
  // then shows AUTO for MAREVO_DELIVERY.
  if (body.delivery_options) change.vehicle = text(record(body.delivery_options).vehicle_preference) || null;
  if (body.cost_centre) change.costCentre = text(body.cost_centre);
  return change;
}

/**
 * The shop's minimum is compared with the goods total, but the payment limit with the order total.
 * A total that is still missing counts as 0 for that limit, so it passes. A minimum of 0 is sent
 * as null.
 */
function quote(world: World, order: WholesaleOrder, buyer: Buyer) {
  const goods = goodsTotal(world, order);
  const total = orderTotal(world, order);
  const minimum = shopMinimum(world, order.shopId);
  return {
    version: order.version,
    lines: order.lines.map((line) => ({
      merchant_product_id: `stock-${line.offerId}`,
      line_total: money(unitPrice(world, order, line) * line.quantity),
    })),
    goods_total: money(goods),
    total,
    meets_minimum_order_value: goods >= minimum,
    minimum_order_value: minimum ? money(minimum) : null,
    within_payment_limit: Number(total ?? 0) <= PAYMENT_LIMIT,
    delivery_options: {
      MAREVO_DELIVERY: marevoDelivery(world, order),
      WHOLESALER_FREE_DELIVERY: { available: isBroughtFree(world, order) },
    },
    chosen_delivery_mode: order.deliveryMode,
    chosen_vehicle: order.deliveryMode === 'MAREVO_DELIVERY' ? (order.vehicle ?? 'AUTO') : null,
    wholesaler_pays_marevo_delivery: order.shopPaysDelivery,
    destination: destinationOf(world, order),
    approval: approvalCheck(world, order, buyer),
  };
}

/** What a business buys, from the draft to the handover. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /purchase-orders': ({ world }, { businessId }) => {
      const mine = wholesaleOrdersIn(world).filter((one) => one.businessId === businessId);
      return {
        purchase_orders: mine.map((order) => orderRow(world, order)),
        recent_products: recentProducts(world, mine),
      };
    },

    'POST /purchase-orders': ({ world, body }, { businessId }) => {
      const operationId = text(body.operation_id);
      if (!operationId) throw new Refusal(400, 'The order has no operation_id.');
      // A repeated call with the same operation_id gets the id of the first order, so a retry does
      // not buy twice. The search comes before the lines are read, so differing lines in the retry
      // are ignored.
      const known = wholesaleOrdersIn(world).find(
        (one) => one.businessId === businessId && one.operationId === operationId,
      );
      if (known) return { purchase_order_id: known.id };
      const shopId = text(body.seller_merchant_id);
      // The lines are all checked before addOrder runs, so one bad line refuses the whole order
      // and nothing is stored. An offer of another shop is refused as well, since an order belongs
      // to one shop.
      const lines = (Array.isArray(body.lines) ? body.lines : []).map(record).map((line) => {
        const offer = offerById(world, line.wholesale_offer_id);
        const quantity = Number(line.quantity);
        const problem =
          offer.shopId === shopId ? quantityProblem(offer, quantity) : 'This shop does not sell these goods.';
        if (problem) throw new Refusal(422, problem);
        return { offerId: offer.id, quantity };
      });
      if (lines.length === 0) throw new Refusal(400, 'The order has no goods.');
      return { purchase_order_id: addOrder(world, { businessId, operationId, shopId, lines }).id };
    },

    'GET /purchase-orders/:id': ({ world, params }, buyer) =>
      orderView(world, orderFor(world, buyer.businessId, params.id), buyer),

    'GET /purchase-orders/:id/quote': ({ world, params }, buyer) =>
      quote(world, orderFor(world, buyer.businessId, params.id), buyer),

    'PATCH /purchase-orders/:id': ({ world, params, body }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      // State and version are checked before draftChange reads the body, so a stale client learns
      // that first rather than getting an error about its lines.
      requireState(order, 'DRAFT');
      requireVersion(order, body.expected_version);
      changeOrder(world, order, 'DRAFT_CHANGED', draftChange(world, order, body));
    },

    'POST /purchase-orders/:id/submit': ({ world, params, body }, buyer) => {
      const order = orderFor(world, buyer.businessId, params.id);
      requireState(order, 'DRAFT');
      requireVersion(order, body.expected_version);
      const total = orderTotal(world, order);
      if (!order.destination || !total) throw new Refusal(422, 'Choose where the goods should go and who brings them.');
      // The total is compared exactly as the client sent it. On a mismatch PRICE_CHANGED goes
      // through changeOrder with no fields to set, and the order is not sent to the shop.
      if (total !== body.expected_total) {
        changeOrder(world, order, 'PRICE_CHANGED', {});
        throw new Refusal(409, 'The price has changed. Check the new total before you send the order.');
      }
      // At an agreed price the shop has promised the quantity too.
      if (!order.priceRequestId) requireStock(world, order.lines);
      requireApproval(world, order, buyer);
      // This comes after the checks of total, stock and approval, so an order that fails one stays
      // a draft. The agreed prices are keyed by line id: lines a and b at 100 and 250 give { a:
      // 100, b: 250 }.
      changeOrder(world, order, 'SENT_TO_SHOP', {
        lifecycle: 'AWAITING_REVIEW',
        submittedAt: world.timeIn(0),
        agreed: Object.fromEntries(order.lines.map((line) => [line.id, unitPrice(world, order, line)])),
      });
    },

    'POST /purchase-orders/:id/cancel': ({ world, params }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      requireState(order, 'DRAFT', 'AWAITING_REVIEW', 'AWAITING_PAYMENT');
      // AWAITING_PAYMENT alone does not tell whether money is moving. A request already sent to
      // the provider could still be paid, so it blocks the cancellation.
      if (order.payment?.state === 'PROVIDER_REQUEST_SENT') {
        throw new Refusal(409, 'A payment is on its way. Check it first.');
      }
      changeOrder(world, order, 'CANCELLED', { lifecycle: 'CANCELLED' });
    },

    'POST /purchase-orders/:id/delivery-pin': ({ world, params }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      // A PIN is given only in these two states. It is written straight to the order and not
      // through changeOrder.
      requireState(order, 'DISPATCHED', 'AT_PUDO');
      // A new PIN each time: the earlier one no longer counts.
      order.pin = newPin();
      return { pin: order.pin };
    },

    'GET /purchase-orders/:id/reorder-preview': ({ world, params }, { businessId }) => {
      const order = orderFor(world, businessId, params.id);
      return {
        lines: order.lines.map((line) => {
          // Sets the price of this order beside what the business would pay now for the same
          // quantity. With 10 ordered and 8 in stock, can_copy is false, but the line is still
          // shown.
          const offer = offerById(world, line.offerId);
          return {
            merchant_product_id: `stock-${offer.id}`,
            name: offer.name,
            photo_url: photoOf(offer),
            wholesale_offer_id: offer.id,
            previous: { quantity: line.quantity, unit_price: money(unitPrice(world, order, line)) },
            current: {
              quantity: line.quantity,
              trade_unit: offer.tradeUnit,
              unit_price: money(priceFor(world, businessId, offer, line.quantity)),
              can_copy: offer.stock >= line.quantity,
              offer_version: offer.version,
            },
          };
        }),
      };
    },

    'POST /purchase-orders/:id/reorder': ({ world, params, body }, { businessId }) => {
      // The result is dropped, and the call stands first so that a refusal for this order stops
      // the copy. The goods copied come from body.items, not from the order.
      orderFor(world, businessId, params.id);
      return copyToCart(world, businessId, body.items);
    },
  }),
};
