import { stateOf } from '../server/World';
import { newId } from './newId';

/** A place to which orders may go, in the form in which clients read it. */
export interface SavedPlace {
  saved_location_id: string;
  version: number;
  label: string;
  latitude: number;
  longitude: number;
  reverse_geocoded_text: string | null;
  building: string | null;
  unit: string | null;
  entrance: string | null;
  landmarks: string | null;
  delivery_instructions: string | null;
  ward_id: string | null;
  /** "NEEDS_REVIEW": its point was guessed. */
  confidence: { level: string } | null;
}

export function savedPlace(fields: Partial<SavedPlace> = {}): SavedPlace {
  return {
    saved_location_id: newId('place'),
    version: 1,
    label: 'Home',
    latitude: 0.3326,
    longitude: 32.5686,
    reverse_geocoded_text: null,
    building: null,
    unit: null,
    entrance: null,
    landmarks: null,
    delivery_instructions: null,
    ward_id: null,
    confidence: null,
    ...fields,
  };
}

/** A customer as the shopping side of the platform knows them. */
export interface Shopper {
  customerId: string;
  name: string;
  phone: string | null;
  /** Where they shop; null until an area is chosen. */
  wardId: string | null;
  places: SavedPlace[];
  /** The saved place to which orders go. */
  deliverTo: string | null;
  preferences: {
    preferred_brands: string[];
    preferred_sizes: string[];
    budget_min: string | null;
    budget_max: string | null;
    fulfillment_preference: string | null;
  };
  alerts: Record<string, boolean>;
}

/** By customer. */
export const shoppersIn = stateOf(() => new Map<string, Shopper>());

export function shopper(fields: Pick<Shopper, 'customerId'> & Partial<Shopper>): Shopper {
  return {
    name: 'Amina Nansubuga',
    phone: null,
    wardId: null,
    places: [],
    deliverTo: null,
    preferences: {
      preferred_brands: [],
      preferred_sizes: [],
      budget_min: null,
      budget_max: null,
      fulfillment_preference: null,
    },
    alerts: {
      PRICE_DROPS: true,
      RESTOCKS: true,
      AVAILABILITY_CHANGES: false,
      ORDER_UPDATES: true,
      DELIVERY_UPDATES: true,
      REFILL_REMINDERS: false,
      GIFT_REMINDERS: false,
      NEW_PRODUCTS: false,
    },
    ...fields,
  };
}
