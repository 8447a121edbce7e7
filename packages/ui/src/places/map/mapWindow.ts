import type { PlacePoint } from '../placePoint';
import type { MapView } from './mapView';
import { projectPoint, TILE_SIZE, unprojectPoint, worldSize } from './projection';

export interface Spot {
  left: number;
  top: number;
}

interface Tile extends Spot {
  zoom: number;
  /** Counts on beyond the edge of the world, where the map shows it again. */
  column: number;
  row: number;
}

/** The part of the world map that stands on screen. */
export function mapWindow({ center, zoom }: MapView, width: number, height: number) {
  const middle = projectPoint(center.latitude, center.longitude, zoom);
  const [left, top] = [middle.x - width / 2, middle.y - height / 2];

  const spotOf = ({ latitude, longitude }: PlacePoint): Spot => {
    const { x, y } = projectPoint(latitude, longitude, zoom);
    return { left: x - left, top: y - top };
  };

  return {
    spotOf,
    pointAt: ({ left: x, top: y }: Spot): PlacePoint => unprojectPoint(left + x, top + y, zoom),
    shows(point: PlacePoint): boolean {
      const spot = spotOf(point);
      return spot.left >= 0 && spot.left <= width && spot.top >= 0 && spot.top <= height;
    },
    tiles(): Tile[] {
      const rows = between(top, top + height).filter((row) => row >= 0 && row < worldSize(zoom) / TILE_SIZE);
      return rows.flatMap((row) =>
        between(left, left + width).map((column) => ({
          zoom,
          column,
          row,
          left: column * TILE_SIZE - left,
          top: row * TILE_SIZE - top,
        })),
      );
    },
  };
}

export type MapWindow = ReturnType<typeof mapWindow>;

/** The tiles that a stretch of pixels meets. */
function between(from: number, to: number): number[] {
  const first = Math.floor(from / TILE_SIZE);
  return Array.from({ length: Math.floor(to / TILE_SIZE) - first + 1 }, (_, index) => first + index);
}
