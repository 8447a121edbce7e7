import type { PlacePoint } from '../placePoint';
import type { MapWindow } from './mapWindow';

const MAX_SEGMENTS = 160;
const THICKNESS = 4;

/** As many of the points as the eye needs, always with the last one. */
export function thinnedPath<Point>(path: readonly Point[]): Point[] {
  const step = Math.max(1, Math.ceil(path.length / MAX_SEGMENTS));
  return path.filter((_, index) => index % step === 0 || index === path.length - 1);
}

/** A bar for each stretch of the path, turned about its middle. */
export function pathBars(path: readonly PlacePoint[], { spotOf }: MapWindow) {
  const spots = thinnedPath(path).map(spotOf);
  return spots.slice(1).map((to, index) => {
    const from = spots[index] ?? to;
    const [across, down] = [to.left - from.left, to.top - from.top];
    const width = Math.hypot(across, down);
    return {
      left: (from.left + to.left - width) / 2,
      top: (from.top + to.top - THICKNESS) / 2,
      width,
      height: THICKNESS,
      transform: [{ rotate: `${Math.atan2(down, across)}rad` }],
    };
  });
}
