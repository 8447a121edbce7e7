import type { Point } from './mapPlaces';

export interface Square {
  zoom: number;
  column: number;
  row: number;
}

/** How far across and down: as parts of the whole world, or in pixels of a square. */
export type Spot = readonly [x: number, y: number];

export const SIZE = 256;

/** Where a point lies on the map of the whole world, which is one square. */
export const spotOf = ([latitude, longitude]: Point): Spot => [
  longitude / 360 + 0.5,
  0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI),
];

export const inSquare =
  ({ zoom, column, row }: Square) =>
  ([x, y]: Spot): Spot => [(x * 2 ** zoom - column) * SIZE, (y * 2 ** zoom - row) * SIZE];

const STEPS = 8;

/** A line that bends smoothly through all its points; a ring ends where it begins. */
export function smooth(points: Spot[], isRing = false): Spot[] {
  const at = (index: number): Spot =>
    (isRing ? points.at(index % points.length) : points[Math.min(Math.max(index, 0), points.length - 1)]) ?? [0, 0];
  const bends = points.slice(isRing ? 0 : 1).flatMap((_, index) => {
    const [a, b, c, d] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    const between = (axis: 0 | 1, t: number) =>
      b[axis] +
      (t * (c[axis] - a[axis] + t * (2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis]))) / 2 +
      (t ** 3 * (3 * (b[axis] - c[axis]) + d[axis] - a[axis])) / 2;
    return Array.from({ length: STEPS }, (_, step): Spot => [between(0, step / STEPS), between(1, step / STEPS)]);
  });
  return [...bends, at(isRing ? 0 : points.length - 1)];
}

/** How far lines are drawn beyond the edges of a square, so that their ends don't show in it. */
const MARGIN = 20;

const SIDES = [
  { axis: 0, sign: -1, limit: MARGIN },
  { axis: 0, sign: 1, limit: SIZE + MARGIN },
  { axis: 1, sign: -1, limit: MARGIN },
  { axis: 1, sign: 1, limit: SIZE + MARGIN },
] as const;

/** The part of a ring that lies in the square. At a close zoom, the rest would be millions of pixels away. */
function cut(ring: Spot[]): Spot[] {
  let rest = ring;
  for (const { axis, sign, limit } of SIDES) {
    const kept: Spot[] = [];
    let before = rest.at(-1);
    for (const spot of rest) {
      const [from, to] = [(before ?? spot)[axis] * sign - limit, spot[axis] * sign - limit];
      if (before && from > 0 !== to > 0) {
        const share = from / (from - to);
        kept.push([before[0] + share * (spot[0] - before[0]), before[1] + share * (spot[1] - before[1])]);
      }
      if (to <= 0) kept.push(spot);
      before = spot;
    }
    rest = kept;
  }
  return rest;
}

const asPath = (spots: Spot[]): string =>
  spots.length > 0 ? `M${spots.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}` : '';

export const areaPath = (ring: Spot[]): string => asPath(cut(ring));

/** Cuts a line piece by piece, and leaves out the pieces that are far away: most of them, if the line is long. */
export const linePath = (spots: Spot[]): string =>
  spots
    .slice(1)
    .map((to, index) => {
      const from = spots[index] ?? to;
      const isFar = [0, 1].some((axis) => {
        const [one = 0, other = 0] = [from[axis], to[axis]];
        return Math.max(one, other) < -MARGIN || Math.min(one, other) > SIZE + MARGIN;
      });
      return isFar ? '' : asPath(cut([from, to]));
    })
    .join('');
