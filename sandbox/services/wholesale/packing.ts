/*
 * Lets a shop pack an accepted order into shipments and keeps the order's lifecycle in step with
 * them. What is left to pack is not stored but calculated from the shipments that are not
 * cancelled. packGoods adds a shipment and changeShipment moves one on; both write the shipment
 * first and then let packedState derive the order's new state from it. Every such change goes
 * through changeOrder, which raises the order's version and adds to its history.
 */
import { newId } from '../../records/newId';
import { type Shipment, shipmentsIn } from '../../records/shipment';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { record } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { changeOrder, requireVersion } from './orders';
import { lineView } from './orderView';

/**
 * The states in which goods may still be packed. A dispatched order is not among them, and
 * packedState leaves the state of such an order alone.
 */
const PACKABLE = ['PAID', 'PROCESSING', 'READY_FOR_DISPATCH'];

const shipmentsOf = (world: World, order: WholesaleOrder) =>
  shipmentsIn(world).filter(({ orderId }) => orderId === order.id);

/** A shop that brings the goods itself may do so in several parts. */
const mayGoInParts = ({ deliveryMode }: WholesaleOrder) => deliveryMode === 'WHOLESALER_FREE_DELIVERY';

function remainingOf(world: World, order: WholesaleOrder, lineId: string, quantity: number): number {
  // Cancelled shipments give their goods back. For a line of 10 with 4 packed and 3 in a cancelled
  // shipment, 6 remain.
  const packed = shipmentsOf(world, order).filter(({ status }) => status !== 'CANCELLED');
  const taken = packed.flatMap(({ lines }) => lines).filter((line) => line.lineId === lineId);
  return taken.reduce((left, line) => left - line.quantity, quantity);
}

/** Whether nothing of an order is left on the shelves or still being packed. */
export const isPacked = (world: World, order: WholesaleOrder): boolean =>
  order.lines.every(({ id, quantity }) => remainingOf(world, order, id, quantity) === 0) &&
  shipmentsOf(world, order).every(({ status }) => status !== 'PICKING');

/**
 * The version goes out with the sheet because packGoods wants it back as expected_po_version, and
 * refuses if the order has changed since.
 */
export function warehouseSheet(world: World, order: WholesaleOrder) {
  return {
    version: order.version,
    can_ship: PACKABLE.includes(order.lifecycle),
    partial_allowed: mayGoInParts(order),
    lifecycle: order.lifecycle,
    pick_list: order.lines.map((line) => {
      const { line_id, product_name, photo_url, trade_unit, units_per_trade_unit } = lineView(world, order, line);
      const remaining = remainingOf(world, order, line_id, line.quantity);
      return { line_id, product_name, photo_url, trade_unit, units_per_trade_unit, remaining };
    }),
    shipments: shipmentsOf(world, order).map(({ id, version, status, packages, lines }) => ({
      shipment_id: id,
      version,
      status,
      package_count: packages,
      lines: lines.map(({ lineId, quantity }) => ({ po_line_id: lineId, quantity })),
    })),
  };
}

function packagesIn(value: unknown): number {
  const count = Number(value);
  // A missing count becomes NaN and is refused like 0, 2.5 or more than a million.
  if (!Number.isSafeInteger(count) || count < 1 || count > 1_000_000) throw new Refusal(422, 'Count the packages.');
  return count;
}

function requirePackable({ lifecycle }: WholesaleOrder): void {
  if (!PACKABLE.includes(lifecycle)) throw new Refusal(409, 'This order is not available for packing.');
}

export function packGoods(world: World, order: WholesaleOrder, body: Record<string, unknown>): void {
  requirePackable(order);
  requireVersion(order, body.expected_po_version);
  const packages = packagesIn(body.package_count);
  const lines = (Array.isArray(body.lines) ? body.lines : []).map(record).map((wanted) => {
    const line = order.lines.find(({ id }) => id === wanted.po_line_id);
    const quantity = Number(wanted.quantity);
    // An unknown line, a quantity below 1 or one that is no number fails here just like goods that
    // are already packed.
    const isLeft = line && quantity >= 1 && quantity <= remainingOf(world, order, line.id, line.quantity);
    if (!isLeft) throw new Refusal(409, 'These goods are packed already. Refresh the packing list.');
    return { lineId: line.id, quantity };
  });
  // Also reached if the body has no list of lines, since that is read as an empty one.
  if (lines.length === 0) throw new Refusal(400, 'No goods were packed.');
  const status = body.packed === true ? 'PACKED' : 'PICKING';
  // Must come before changeOrder: packedState reads the stored shipments and would otherwise miss
  // this one. All refusals lie above, so a refused request leaves no shipment behind.
  shipmentsIn(world).push({ id: newId('shipment'), orderId: order.id, version: 1, status, packages, lines });
  changeOrder(world, order, 'GOODS_PACKED', { lifecycle: packedState(world, order) });
}

export function changeShipment(world: World, order: WholesaleOrder, id: unknown, body: Record<string, unknown>): void {
  const shipment = shipmentsOf(world, order).find((one) => one.id === id);
  if (!shipment) throw new Refusal(404, 'This packing record does not exist.');
  // This is the shipment's own version, counted apart from the order's.
  if (shipment.version !== body.version) throw new Refusal(409, 'This packing record has changed. Refresh the list.');
  Object.assign(shipment, shipmentChange(order, shipment, body), { version: shipment.version + 1 });
  // The shipment already has its new status here, which both the name of the action and
  // packedState rely on.
  changeOrder(world, order, `SHIPMENT_${shipment.status}`, { lifecycle: packedState(world, order) });
}

function packedState(world: World, order: WholesaleOrder): string {
  if (!PACKABLE.includes(order.lifecycle)) return order.lifecycle;
  // Works in both directions: cancelling a shipment of an order that was ready leaves goods
  // unpacked and takes it back to PROCESSING.
  return isPacked(world, order) ? 'READY_FOR_DISPATCH' : 'PROCESSING';
}

function shipmentChange(order: WholesaleOrder, { status }: Shipment, body: Record<string, unknown>): Partial<Shipment> {
  const isPacked = status === 'PACKED' || status === 'STAGED';
  // Stands before requirePackable, which would refuse a dispatched order. It lets the remaining
  // parts follow once the order itself is on its way, if the shop delivers the goods.
  if (body.action === 'DISPATCHED' && isPacked && order.lifecycle === 'DISPATCHED' && mayGoInParts(order)) {
    return { status: 'DISPATCHED' };
  }
  requirePackable(order);
  if (body.action === 'PACKED' && status === 'PICKING') {
    // The packages are counted again, since the number given when picking began may have changed.
    return { status: 'PACKED', packages: packagesIn(body.package_count) };
  }
  if (body.action === 'CANCEL' && (isPacked || status === 'PICKING')) return { status: 'CANCELLED' };
  throw new Refusal(409, 'This is no longer possible. Refresh the packing list.');
}
