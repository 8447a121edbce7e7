import type { PlacePoint } from '../placePoint';
import type { MapView } from './mapView';
import { projectPoint, unprojectPoint } from './projection';

const [FARTHEST, CLOSEST] = [3, 17];
/** Both sides together. */
const MARGIN = 64;

/** The closest view that shows all points. Undefined without any points. */
export function fitMapView(points: readonly PlacePoint[], width: number, height: number): MapView | undefined {
  if (points.length === 0) return undefined;
  for (let zoom = CLOSEST; ; zoom--) {
    const places = points.map(({ latitude, longitude }) => projectPoint(latitude, longitude, zoom));
    const [left, right] = range(places.map(({ x }) => x));
    const [top, bottom] = range(places.map(({ y }) => y));
    const fits = right - left <= width - MARGIN && bottom - top <= height - MARGIN;
    if (fits || zoom === FARTHEST) {
      return { zoom, center: unprojectPoint((left + right) / 2, (top + bottom) / 2, zoom) };
    }
  }
}

/** A path may have more points than a call takes arguments. */
const range = (values: readonly number[]): [number, number] =>
  values.reduce<[number, number]>(
    ([least, most], value) => [Math.min(least, value), Math.max(most, value)],
    [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY],
  );
