/*
 * Tells whether a sent change has arrived in the order as last read: first field by field against
 * the order, then, for a vehicle, against the quote. `useDraftWrites` asks this to learn whether a
 * write took effect.
 */
import { holds, type ShownIn } from '@marevo/ui/writes';
import { isRegisteredPlace } from '../../records/DeliveryPlace';
import type { PurchaseOrderChange, PurchaseOrderQuote } from '../../records/OrderQuote';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';

interface Seen {
  order: WholesalePurchaseOrder;
  quote?: PurchaseOrderQuote | null;
}

const SHOWN: ShownIn<WholesalePurchaseOrder, PurchaseOrderChange> = {
  lines: ({ lines }) => lines.map(({ merchant_product_id, quantity }) => ({ merchant_product_id, quantity })),
  destination_type: ({ delivery }) => delivery.destination_type,
  pudo_station_id: ({ delivery }) => delivery.pudo_station_id,
  // A change names the registered place by null, so the order's id for that place must read as
  // null too, or the two would differ.
  delivery_location_id: ({ delivery: { delivery_location_id } }) =>
    delivery_location_id && isRegisteredPlace({ delivery_location_id }) ? null : delivery_location_id,
  delivery_mode: ({ delivery }) => delivery.mode,
  // Only the quote shows these.
  delivery_options: null,
  cost_centre: ({ cost_centre }) => cost_centre,
};

/** Whether a draft holds all that a change has sent; unknown if only its next quote can tell. */
export function showsChange({ order, quote }: Seen, change: PurchaseOrderChange): boolean | 'unknown' {
  if (!holds(order, change, SHOWN)) return false;
  const { delivery_mode, delivery_options } = change;
  if (!delivery_mode || !delivery_options) return true;
  // A quote for version 4 can't tell which vehicle version 5 has.
  if (quote?.version !== order.version) return 'unknown';
  // No vehicle and AUTO count as the same choice.
  return (quote.chosen_vehicle ?? 'AUTO') === (delivery_options.vehicle_preference ?? 'AUTO');
}
