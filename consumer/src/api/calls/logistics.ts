/*
 * Reads how an order travels and sends back the customer's decisions about it: reroutes, receipt
 * of split legs, another destination, and preferences about riders. The ids differ in kind, since
 * some calls take an order, others a case, leg or rider.
 */
import { orEmpty, path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { DestinationChoice, DestinationGroup, DestinationPoint } from '../../records/orders/destinationOptions';
import type { OrderLogistics } from '../../records/orders/orderLogistics';
import { get, post, put } from '../call';

export const getOrderLogistics = async (orderId: string) =>
  get<OrderLogistics | null>(path`/consumer/orders/${orderId}/logistics`);

/**
 * A refusal is posted too, as `accept: false`.
 */
export const respondToReroute = async (caseId: string, accept: boolean) =>
  post(path`/consumer/logistics/cases/${caseId}/reroute-response`, { accept });

export const confirmSplitLegReceipt = async (legId: string, receipt: { received: boolean }) =>
  post(path`/consumer/logistics/split-legs/${legId}/receipt`, receipt);

/**
 * All fields are optional, so a caller can name a point, a station, both or neither.
 * `getDestinationOptions` passes on only `lat`, `lng` and `stationId`.
 */
interface WantedDestination extends Partial<DestinationPoint> {
  stationId?: string;
}

/** Where a parcel that waits at a pickup point may go instead. */
export const getDestinationOptions = async (orderId: string, { lat, lng, stationId }: WantedDestination = {}) =>
  orEmpty<DestinationGroup>(
    get(path`/consumer/orders/${orderId}/destination-options` + query({ lat, lng, stationId })),
  );

/**
 * The choice applies to one group of the order, so both ids are in the address.
 */
export const chooseDestination = async (orderId: string, groupId: string, choice: DestinationChoice) =>
  post<{ refund?: string | null } | null>(path`/consumer/orders/${orderId}/groups/${groupId}/destination`, choice);

/**
 * Null is a value to send, not a missing one: undefined would drop out of a JSON body.
 */
type RiderPreference = 'FAVORITE' | 'BLOCKED' | null;

/**
 * `setMyRiderPreference` returns a list of these, not just the changed one.
 */
export interface MyRider {
  rider_id: string;
  name: string;
  preference: RiderPreference;
}

/** The delivery partners who have brought something to the customer. */
export const listMyRiders = () => orEmpty<MyRider>(get('/consumer/riders'));

/** Null clears the preference. */
export const setMyRiderPreference = async (riderId: string, preference: RiderPreference) =>
  withRecord(put<MyRider[]>(path`/consumer/riders/${riderId}`, { preference }));
