import { idOf } from '../records/idOf';
import { WARDS } from '../records/places';

/** Latitude and longitude of some wards. */
const WARD_POINTS: Record<string, readonly [number, number]> = {
  bukoto: [0.353, 32.597],
  kabalagala: [0.298, 32.599],
  kawempe: [0.379, 32.558],
  kisenyi: [0.309, 32.571],
  nakasero: [0.324, 32.579],
  ntinda: [0.354, 32.612],
  wandegeya: [0.332, 32.569],
  kitooro: [0.053, 32.46],
  mukono: [0.353, 32.755],
  nyendo: [-0.331, 31.754],
  bugembe: [0.465, 33.246],
  walukuba: [0.437, 33.23],
  namatala: [1.07, 34.16],
  madera: [1.73, 33.61],
  mvara: [3.03, 30.92],
  pece: [2.77, 32.31],
  adyel: [2.25, 32.9],
  boma: [0.66, 30.27],
  kahoora: [1.43, 31.35],
  kakoba: [-0.6, 30.67],
};

/** The same points by the names of the wards. */
export const WARD_PLACES = Object.fromEntries(
  Object.entries(WARD_POINTS).map(([ward, point]) => [WARDS.find(({ id }) => id === idOf(ward))?.name ?? ward, point]),
);

const KILOMETRES = 111;

/** How far a ward is from a point, in kilometres; 0 if the map lacks the ward. */
export function wayToWard(wardId: string, [latitude, longitude]: readonly [number, number]): number {
  const [north, east] = Object.entries(WARD_POINTS).find(([ward]) => idOf(ward) === wardId)?.[1] ?? [
    latitude,
    longitude,
  ];
  return Math.hypot(latitude - north, longitude - east) * KILOMETRES;
}

/** How far a ward reaches: about 11 km, since Mukono is no part of Ntinda. */
const REACH = 0.1;

/** The ward in which a point lies. Out in the country there is none. */
export function wardAt(latitude: number, longitude: number): string | undefined {
  const near = Object.entries(WARD_POINTS)
    .map(([ward, [north, east]]) => ({ ward, distance: Math.hypot(latitude - north, longitude - east) }))
    .sort((one, other) => one.distance - other.distance)[0];
  return near && near.distance <= REACH ? idOf(near.ward) : undefined;
}
