import { isRegisteredPlace } from '../../records/DeliveryPlace';
import type { PurchaseOrderChange, PurchaseOrderQuote } from '../../records/OrderQuote';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { hasLines } from './draftQuantities';

interface Seen {
  order: WholesalePurchaseOrder;
  quote?: PurchaseOrderQuote | null;
}

/** Whether a draft holds all that a change has sent; undefined where only its next price can tell. */
export function showsChange({ order, quote }: Seen, change: PurchaseOrderChange): boolean | undefined {
  const { lines, delivery_mode, delivery_options, delivery_location_id: placeId, ...plain } = change;
  const { delivery, cost_centre } = order;
  const held = { ...delivery, cost_centre };
  const isHeld =
    (!lines || hasLines(order.lines, lines)) &&
    (!delivery_mode || delivery.mode === delivery_mode) &&
    (placeId === undefined || isAt(delivery.delivery_location_id, placeId)) &&
    Object.entries(plain).every(([name, value]) => held[name as keyof typeof held] === value);
  if (!isHeld) return false;
  if (!delivery_mode || !delivery_options) return true;
  if (quote?.version !== order.version) return undefined;
  return (quote.chosen_vehicle ?? 'AUTO') === (delivery_options.vehicle_preference ?? 'AUTO');
}

const isAt = (held: string | null, placeId: string | null) =>
  placeId === null ? held === null || isRegisteredPlace({ delivery_location_id: held }) : held === placeId;
