/*
 * Turns compact rows into the pickup points of the sandbox, once at loading, and adds to each the
 * cities it receives parcels from.
 */
import type { PickupPoint } from '../records/pickupPoint';

type Row = [id: string, name: string, address: string, cityId: string, latitude: number, longitude: number];

const ROWS: Row[] = [
  ['wandegeya', 'Wandegeya Pickup Point', 'Bombo Road, opposite the market', 'kampala', 0.3312, 32.5731],
  ['nakasero', 'Nakasero Pickup Point', 'Market Street 14', 'kampala', 0.3131, 32.5806],
  ['ntinda', 'Ntinda Pickup Point', 'Ntinda Road, next to the fuel station', 'kampala', 0.3546, 32.6122],
  ['kabalagala', 'Kabalagala Pickup Point', 'Gaba Road 77', 'kampala', 0.2977, 32.6012],
  ['jinja', 'Jinja Pickup Point', 'Main Street 31', 'jinja', 0.4376, 33.2041],
  ['gulu', 'Gulu Pickup Point', 'Acholi Road 9', 'gulu', 2.7746, 32.299],
];

/**
 * Keyed by the short id of the row, without the prefix added below.
 */
const RECEIVES_FROM: Record<string, string[]> = {
  wandegeya: ['Gulu', 'Jinja'],
  nakasero: ['Jinja'],
  jinja: ['Kampala'],
  gulu: ['Kampala'],
};

/**
 * Orders refer to the prefixed id: 'jinja' becomes 'pudo-jinja' and receives from Kampala. A point
 * without an entry, such as 'ntinda', gets an empty list.
 */
export const PICKUP_POINTS: PickupPoint[] = ROWS.map(([id, name, address, cityId, latitude, longitude]) => ({
  id: `pudo-${id}`,
  name,
  address,
  cityId,
  latitude,
  longitude,
  receivesFrom: RECEIVES_FROM[id] ?? [],
}));
