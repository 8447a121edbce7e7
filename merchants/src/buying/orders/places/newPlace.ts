import { type PlacePoint, validPlacePoint } from '@marevo/ui';
import type { NewDeliveryLocation, WholesaleDeliveryLocationList } from '../../../records/DeliveryPlace';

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

/** For a customer who comes to the agent for the goods. */
export const agentPlace = (point: PlacePoint): NewPlace => ({
  label: 'Agent location',
  address: 'Collect from Agent at this location',
  point,
});

/** What to send, once nothing is missing. */
export function completePlace({ point, ...typed }: NewPlace): NewDeliveryLocation | null {
  // As the list will show it: what got no answer is looked for there.
  const [label, address] = [typed.label.trim(), typed.address.trim()];
  return label && address && validPlacePoint(point) ? { label, address, ...point } : null;
}
