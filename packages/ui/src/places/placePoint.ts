/** A point on the map, in degrees. */
export interface PlacePoint {
  latitude: number;
  longitude: number;
}

/** The phone's own position, or a point marked on the map. */
export type PlaceCaptureMethod = 'GPS' | 'PIN_DROP';

/** Whether a point is there and lies on the globe. */
export const validPlacePoint = (point: PlacePoint | null | undefined): point is PlacePoint =>
  point != null && isWithin(point.latitude, 90) && isWithin(point.longitude, 180);

const isWithin = (degrees: unknown, limit: number) => Number.isFinite(degrees) && Math.abs(degrees as number) <= limit;
