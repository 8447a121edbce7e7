import type { PickupPoint } from '../records/pickupPoint';
import { KAMPALA_PARTS } from './mapPlaces';
import { slug } from './slug';

/** With the usual four, Kampala has sixty of them. */
export const CITY_PICKUP_POINTS: PickupPoint[] = Object.entries(KAMPALA_PARTS).map(
  ([place, [latitude, longitude]]) => ({
    id: `pudo-${slug(place)}`,
    name: `${place} Pickup Point`,
    address: `${place}, at the main junction`,
    cityId: 'kampala',
    latitude,
    longitude,
    receivesFrom: [],
  }),
);
