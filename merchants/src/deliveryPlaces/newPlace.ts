import { type PlacePoint, validPlacePoint } from '@marevo/ui';
import type { NewDeliveryLocation, WholesaleDeliveryLocationList } from '../records/DeliveryPlace';

/** A place while it is being filled in. */
export interface NewPlace {
  label: string;
  address: string;
  point?: PlacePoint;
}

export const NO_PLACE: NewPlace = { label: '', address: '' };

export const registeredPlace = ({
  address,
  latitude,
  longitude,
}: NonNullable<WholesaleDeliveryLocationList['business_location']>): NewPlace => ({
  label: 'Business location',
  address: address ?? '',
  // What is missing must not become 0, which is a place in the sea.
  point: { latitude: Number.parseFloat(String(latitude)), longitude: Number.parseFloat(String(longitude)) },
});

export const AT_AGENT = 'Collect from Agent at this location';

/** For a customer who comes to the agent for the goods. */
export const agentPlace = (point: PlacePoint): NewPlace => ({
  label: 'Agent location',
  address: AT_AGENT,
  point,
});

/** The button with which an agent marks a new place. Another one beside it has the customer collect from the agent. */
export const AGENT_IS_THERE = 'I am at this place';

/** What to send, or what is still missing. */
export function completePlace({ point, ...typed }: NewPlace, isAgent = false): NewDeliveryLocation | string {
  // As the list will show them: after a lost answer, the place is looked for there.
  const [label, address] = [typed.label.trim(), typed.address.trim()];
  if (!label) return 'Give this place a name.';
  if (!address) return 'Say how to find this place.';
  if (validPlacePoint(point)) return { label, address, ...point };
  return `${isAgent ? `Tap "${AGENT_IS_THERE}"` : 'Use your location'}, or choose it on the map.`;
}
