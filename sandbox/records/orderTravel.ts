import { stateOf, type World } from '../server/World';

export interface TrackingReport {
  id: string;
  parcelId: string;
  kind: string;
  /** The same on each try. */
  requestId: string;
}

/** What is special about an order's way to the customer, and what the customer has decided about it. */
export interface OrderTravel {
  /** The city from which it comes, if that is another one. */
  fromCity?: string;
  /** Why it is late. */
  delay?: string;
  /** By shop: why the pickup point can't hand out its parcel yet. */
  held?: Record<string, string>;
  /** Every thing comes with a delivery partner of its own. */
  isSplit?: boolean;
  /** Another pickup point is proposed, and why; `accepted` is the customer's answer. */
  reroute?: { message: string; stationId: string; accepted?: boolean };
  /** By part of a split delivery: whether the customer has got it. */
  receipts: Record<string, boolean>;
  /** By delivery: where it ends, if no longer where it was ordered to. */
  destinations: Record<string, string>;
  /** The parcels that the customer wants to look at first. */
  inspections: string[];
  reports: TrackingReport[];
}

const travelsIn = stateOf(() => new Map<string, OrderTravel>());

/** The way of an order, to read or to change. */
export function travelOf(world: World, orderId: string): OrderTravel {
  const travels = travelsIn(world);
  const known = travels.get(orderId);
  if (known) return known;
  const travel: OrderTravel = { receipts: {}, destinations: {}, inspections: [], reports: [] };
  travels.set(orderId, travel);
  return travel;
}
