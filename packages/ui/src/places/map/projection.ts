import type { PlacePoint } from '../placePoint';

export const TILE_SIZE = 256;

/** How many pixels wide and high the whole world is. */
export const worldSize = (zoom: number): number => TILE_SIZE * 2 ** zoom;

const MAX_LATITUDE = 85;

/** A place in the pixels of the world map (Web Mercator), counted from its north-western corner. */
export function projectPoint(latitude: number, longitude: number, zoom: number): { x: number; y: number } {
  const phi = (Math.min(MAX_LATITUDE, Math.max(-MAX_LATITUDE, latitude)) * Math.PI) / 180;
  const size = worldSize(zoom);
  return {
    x: ((longitude + 180) / 360) * size,
    y: ((1 - Math.log(Math.tan(phi) + 1 / Math.cos(phi)) / Math.PI) / 2) * size,
  };
}

export function unprojectPoint(x: number, y: number, zoom: number): PlacePoint {
  const size = worldSize(zoom);
  return {
    latitude: (180 / Math.PI) * Math.atan(Math.sinh(Math.PI - (2 * Math.PI * y) / size)),
    longitude: (x / size) * 360 - 180,
  };
}
