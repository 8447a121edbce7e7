import { stateOf } from '../server/World';

/** A place of a business where wholesale goods can go, besides its registered one. */
export interface DeliveryLocation {
  id: string;
  businessId: string;
  label: string;
  address: string;
  latitude: number;
  longitude: number;
}

export const deliveryLocationsIn = stateOf<DeliveryLocation[]>(() => []);
