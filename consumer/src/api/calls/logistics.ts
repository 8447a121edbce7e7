import { get, post, put } from '../call';
import { path, query } from '../path';

/** How the delivery of an order changed on its way. */
export const getOrderLogistics = async (orderId: string) => get(path`/consumer/orders/${orderId}/logistics`);

export const respondToReroute = async (caseId: string, accept: boolean) =>
  post(path`/consumer/logistics/cases/${caseId}/reroute-response`, { accept });

export const confirmSplitLegReceipt = async (legId: string, receipt: { received: boolean }) =>
  post(path`/consumer/logistics/split-legs/${legId}/receipt`, receipt);

interface DestinationGroup {
  fulfillment_group_id: string;
  at_destination_pudo: boolean;
  current: string;
  /** `difference`: what it costs more than the current option, as decimal text; below zero, money comes back. */
  options: { option: string; available: boolean; difference: string; reason?: string | null }[];
}

interface WantedDestination {
  lat?: number;
  lng?: number;
  stationId?: string;
}

/** Where a parcel that waits at a pickup point may go instead. */
export const getDestinationOptions = async (orderId: string, { lat, lng, stationId }: WantedDestination = {}) =>
  get<DestinationGroup[]>(path`/consumer/orders/${orderId}/destination-options` + query({ lat, lng, stationId }));

interface DestinationChoice {
  option: string;
  stationId?: string;
  point?: { lat: number; lng: number };
  /** As it was read: the server refuses another price than the customer saw. */
  expectedDifference: string;
}

export const chooseDestination = async (orderId: string, groupId: string, choice: DestinationChoice) =>
  post(path`/consumer/orders/${orderId}/groups/${groupId}/destination`, choice);

type RiderPreference = 'FAVORITE' | 'BLOCKED' | null;

interface MyRider {
  rider_id: string;
  name: string;
  preference: RiderPreference;
}

/** The delivery partners whom the customer has had. */
export const listMyRiders = () => get<MyRider[]>('/consumer/riders');

/** Null clears the preference. */
export const setMyRiderPreference = async (riderId: string, preference: RiderPreference) =>
  put<MyRider[]>(path`/consumer/riders/${riderId}`, { preference });
