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

/** Where a map starts as long as no place is known. */
const START: PlacePoint = { latitude: 2.2499, longitude: 32.8998 };
const COUNTRY_ZOOM = 7;

export const firstView = (value: PlacePoint | undefined, selectionMode: boolean): MapView => ({
  center: value ?? START,
  zoom: !value && selectionMode ? COUNTRY_ZOOM : PLACE_ZOOM,
});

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
