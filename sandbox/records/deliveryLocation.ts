import { stateOf } from '../server/World';

/** A place of a business where wholesale goods can go, besides its registered one. */
export interface DeliveryLocation {
  id: string;
  businessId: string;
  label: string;
  address: string;
  latitude: number;
  longitude: number;
  /** The business removed it: earlier orders still go there, but no new ones. */
  isArchived?: boolean;
}

export const deliveryLocationsIn = stateOf<DeliveryLocation[]>(() => []);
