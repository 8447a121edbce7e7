/*
 * Turns a stored purchase order into what its buyer reads: the full order, a row in the list and,
 * once it is paid, an invoice. Amounts are calculated on each reading through unitPrice,
 * goodsTotal and orderTotal, which prefer the prices agreed for the order to today's. The
 * lifecycle decides which parts appear, since payment review, locked fee and order details stay
 * null until the shop has accepted. Nothing here changes the order.
 */
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import type { World } from '../../server/World';
import { approvalCheck } from './approvals';
import type { Buyer } from './buyerRoutes';
import { deliveryFee, deliveryPrice } from './delivery';
import { money, offerById, photoOf, shopView, specialPrice, wholesalerView } from './offers';
import { goodsTotal, orderTotal, unitPrice } from './orders';
import { businessName, destinationOf } from './places';
import { isGranted } from './refunds';

/**
 * Every state that is not in this list counts as accepted in orderView. A new state from before
 * acceptance, or one that ends an order without it, must be added here, or buyers would see
 * payment details too early.
 */
const UNDECIDED = ['DRAFT', 'AWAITING_REVIEW', 'REJECTED', 'CANCELLED', 'EXPIRED'];
const RECEIVABLE = ['DISPATCHED', 'AT_PUDO', 'DELIVERED', 'COMPLETED'];

/** The most that mobile money pays at once. */
export const PAYMENT_LIMIT = 5_000_000;

/**
 * The paid flag outweighs the payment's own state, so a paid order is not pending even if that
 * state still says the request was sent.
 */
export const isPending = ({ payment, paid }: WholesaleOrder) => !paid && payment?.state === 'PROVIDER_REQUEST_SENT';

/** The page on which the buyer enters the card, while a card payment waits. */
export const cardPage = (order: WholesaleOrder) =>
  isPending(order) && order.payment?.provider === 'CARD' ? `https://pay.cards.marevo.test/${order.id}` : null;

/**
 * A stored status wins. Without one, an order that is on its way or has arrived awaits its
 * receipt, and an earlier one has no status.
 */
const receiptStatusOf = ({ lifecycle, receiptStatus }: WholesaleOrder) =>
  receiptStatus ?? (RECEIVABLE.includes(lifecycle) ? 'AWAITING_RECEIPT' : null);

/**
 * Looks up the offer by id, and offerById refuses with 404 if it is gone. Offers named in orders
 * must therefore stay in the records, or the order, its invoice and the packing sheet can't be
 * shown.
 */
export const lineView = (world: World, order: WholesaleOrder, line: WholesaleOrder['lines'][number]) => {
  const offer = offerById(world, line.offerId);
  const price = unitPrice(world, order, line);
  return {
    line_id: line.id,
    merchant_product_id: `stock-${offer.id}`,
    product_name: offer.name,
    photo_url: photoOf(offer),
    quantity: line.quantity,
    trade_unit: offer.tradeUnit,
    units_per_trade_unit: offer.pieces,
    unit_price: money(price),
    line_total: money(price * line.quantity),
    price_source: priceSource(world, order, line, price),
  };
};

/**
 * The source is not stored but found by comparing prices. An order that came from a price request
 * is negotiated throughout; otherwise the price must equal the buyer's special price. Failing
 * that, 900 against a standard price of 1,000 reads as a tier, and 1,000 as standard.
 */
function priceSource(world: World, order: WholesaleOrder, line: WholesaleOrder['lines'][number], price: number) {
  const offer = offerById(world, line.offerId);
  if (order.priceRequestId || specialPrice(world, order.businessId, offer)?.price === price) return 'NEGOTIATED';
  return price < offer.price ? 'TIER' : 'STANDARD';
}

/** An order as its buyer reads it. */
export function orderView(world: World, order: WholesaleOrder, buyer: Buyer) {
  const { id, lifecycle, destination, deliveryMode, payment, paid } = order;
  const fee = deliveryPrice(world, order);
  // Compared with null on purpose: a fee of 0 must be shown as "0.00", while null means there is
  // no fee to show.
  const shownFee = fee === null ? null : money(fee);
  const isAccepted = !UNDECIDED.includes(lifecycle);
  return {
    purchase_order_id: id,
    po_number: order.number,
    version: order.version,
    status: isAccepted ? 'ACCEPTED' : lifecycle,
    lifecycle,
    submitted_at: order.submittedAt,
    rejection_reason: order.rejectionReason,
    rfq_id: order.priceRequestId,
    wholesaler: wholesalerView(world, order.shopId),
    lines: order.lines.map((line) => lineView(world, order, line)),
    goods_total: money(goodsTotal(world, order)),
    total: orderTotal(world, order),
    payment_limit: money(PAYMENT_LIMIT),
    payment_pending: isPending(order),
    tracking_attention: order.needsAttention,
    receipt_status: receiptStatusOf(order),
    cost_centre: order.costCentre,
    approval: order.approval,
    payment_review: isAccepted ? { approval: approvalCheck(world, order, buyer), checkout_url: cardPage(order) } : null,
    delivery: {
      mode: deliveryMode,
      destination_type: destination?.type ?? null,
      pudo_station_id: destination?.type === 'PUDO_STATION' ? destination.id : null,
      delivery_location_id: destination?.type === 'MERCHANT_LOCATION' ? destination.id : null,
      destination: destinationOf(world, order),
      fulfilment_party: deliveryMode === 'WHOLESALER_FREE_DELIVERY' ? 'WHOLESALER' : 'MAREVO',
      fee_payer: order.shopPaysDelivery ? 'WHOLESALER' : 'BUYER',
      quoted_fee: shownFee,
      locked_fee: isAccepted ? shownFee : null,
    },
    order: isAccepted
      ? {
          order_id: `order-of-${id}`,
          paid,
          payment,
          refunds: order.refunds.map(({ amount, status }) => ({ amount: money(amount), status })),
        }
      : null,
    invoice: paid ? invoice(world, order) : null,
    history: order.history,
  };
}

/**
 * Called only for paid orders. Its number is the order's with "PO" replaced by "INV". Credit notes
 * are filtered before they are numbered, so if the first of three refunds is not granted, the
 * other two end in -1 and -2.
 */
function invoice(world: World, order: WholesaleOrder) {
  return {
    invoice_number: order.number.replace('PO', 'INV'),
    payment_status: 'PAID',
    issued_at: order.submittedAt ?? world.timeIn(0),
    seller: { business_name: shopView(order.shopId).business_name, tin: '1001234567' },
    buyer: { business_name: businessName(world, order.businessId), tin: null },
    lines: order.lines
      .map((line) => lineView(world, order, line))
      .map(({ product_name, quantity, unit_price, line_total }) => ({
        ...{ description: product_name, quantity, unit_price, line_total },
        tax_amount: money(0),
      })),
    goods_subtotal: money(goodsTotal(world, order)),
    delivery_fee: money(deliveryFee(world, order) ?? 0),
    tax_total: money(0),
    total: orderTotal(world, order),
    credit_notes: order.refunds.filter(isGranted).map(({ amount, reason }, index) => ({
      credit_note_number: `${order.number.replace('PO', 'CN')}-${index + 1}`,
      amount: money(amount),
      reason,
    })),
    statutory_note: 'Keep this invoice for your records.',
  };
}

/** An order in the buyer's list. */
export function orderRow(world: World, order: WholesaleOrder) {
  // Has one name for each line, in the order of the lines, so goods that stand on two lines are
  // named twice.
  const names = order.lines.map(({ offerId }) => offerById(world, offerId).name);
  return {
    purchase_order_id: order.id,
    po_number: order.number,
    wholesaler: shopView(order.shopId).business_name,
    lifecycle: order.lifecycle,
    paid: order.paid,
    payment_pending: isPending(order),
    tracking_attention: order.needsAttention,
    receipt_status: receiptStatusOf(order),
    display_items: order.lines.map(({ offerId, quantity }) => {
      const offer = offerById(world, offerId);
      return { name: offer.name, quantity, thumbnailUrl: photoOf(offer) };
    }),
    lines: order.lines.length,
    total: orderTotal(world, order),
    goods_total: money(goodsTotal(world, order)),
    item_names: names,
  };
}
