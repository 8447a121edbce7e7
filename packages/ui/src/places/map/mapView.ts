import type { PlacePoint } from '../placePoint';
import { projectPoint, unprojectPoint, worldSize } from './projection';

/** What a map looks at. */
export interface MapView {
  center: PlacePoint;
  zoom: number;
}

export const [MIN_ZOOM, MAX_ZOOM] = [3, 19];
/** Close enough to tell one house from the next: below it, a tap zooms in and chooses nothing. */
export const CHOOSING_ZOOM = 15;
/** Where the view goes when it is led to a place. */
const PLACE_ZOOM = 16;
const ZOOM_BY_TAP = 3;

/** The whole country: a small phone shows every town in it. */
const COUNTRY: MapView = { center: { latitude: 1.37, longitude: 32.29 }, zoom: 6 };
/** From here, one tap leads to the area and one marks the house. */
const AREA_ZOOM = 13;

/** How long maps start where the phone was found. Later, it is elsewhere. */
const START_COUNTS_MS = 60 * 60_000;

/** Where a map starts on which a place is to be chosen, as long as none is known. */
let start = { view: COUNTRY, foundAt: 0 };

/** Lets maps start around where the phone may be, or without a point with the whole country. */
export function startMapsAround(center?: PlacePoint): void {
  start = { view: center ? { center, zoom: AREA_ZOOM } : COUNTRY, foundAt: Date.now() };
}

export function firstView(value: PlacePoint | undefined, selectionMode: boolean): MapView {
  if (value || !selectionMode) return { center: value ?? COUNTRY.center, zoom: PLACE_ZOOM };
  return Date.now() - start.foundAt < START_COUNTS_MS ? start.view : COUNTRY;
}

export const closeTo = ({ zoom }: MapView, center: PlacePoint): MapView => ({
  center,
  zoom: Math.max(PLACE_ZOOM, zoom),
});

export const tapCloser = ({ zoom }: MapView, center: PlacePoint): MapView => ({
  center,
  zoom: Math.min(CHOOSING_ZOOM, zoom + ZOOM_BY_TAP),
});

export const zoomBy = ({ center, zoom }: MapView, steps: 1 | -1): MapView => ({
  center,
  zoom: Math.min(MAX_ZOOM, Math.max(MIN_ZOOM, zoom + steps)),
});

/** Moves the centre by so many pixels: round the globe to the sides, and as far as the edge up and down. */
export function moveBy({ center, zoom }: MapView, right: number, down: number): MapView {
  const size = worldSize(zoom);
  const { x, y } = projectPoint(center.latitude, center.longitude, zoom);
  const row = Math.min(size - 1, Math.max(1, y + down));
  return { zoom, center: unprojectPoint((((x + right) % size) + size) % size, row, zoom) };
}
