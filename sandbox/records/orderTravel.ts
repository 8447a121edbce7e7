import { stateOf, type World } from '../server/World';

export interface TrackingReport {
  id: string;
  parcelId: string;
  kind: string;
  /** The client sends the same id on each try, so that nothing is reported twice. */
  requestId: string;
}

/** What is special about an order's way to the customer, and what the customer has decided about it. */
export interface OrderTravel {
  /** The city from which the order comes, if it isn't the customer's own. */
  fromCity?: string;
  /** Why it is late. */
  delay?: string;
  /** By shop: why the pickup point can't hand out its parcel yet. */
  held?: Record<string, string>;
  /** Every thing comes with a delivery partner of its own. */
  isSplit?: boolean;
  /** The other pickup point that is proposed to the customer, and why. `accepted` is their answer. */
  reroute?: { message: string; stationId: string; accepted?: boolean };
  /** By part of a split delivery: whether the customer has got it. */
  receipts: Record<string, boolean>;
  /** Where a delivery goes now, by delivery, if the customer has changed that. */
  destinations: Record<string, string>;
  /** The parcels that the customer wants to look at before taking them. */
  inspections: string[];
  reports: TrackingReport[];
}

const travelsIn = stateOf(() => new Map<string, OrderTravel>());

/** What is special about the way of an order. Callers may change it. */
export function travelOf(world: World, orderId: string): OrderTravel {
  const travels = travelsIn(world);
  const known = travels.get(orderId);
  if (known) return known;
  const travel: OrderTravel = { receipts: {}, destinations: {}, inspections: [], reports: [] };
  travels.set(orderId, travel);
  return travel;
}
