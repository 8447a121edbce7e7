import type { LatLng } from '../api/calls/mapping';
import type { SavedLocation } from '../api/calls/savedLocations';

/** Reads a point as typed; nothing if it lies on no map. */
export function parseLatLng(latitude: string, longitude: string): LatLng | undefined {
  if (!latitude.trim() || !longitude.trim()) return undefined;
  const [lat, lng] = [Number(latitude), Number(longitude)];
  return Math.abs(lat) <= 90 && Math.abs(lng) <= 180 ? { lat, lng } : undefined;
}

export const formatLatLng = ({ lat, lng }: LatLng): string => `${lat.toFixed(5)}, ${lng.toFixed(5)}`;

export const toLatLng = ({ latitude, longitude }: Pick<SavedLocation, 'latitude' | 'longitude'>): LatLng => ({
  lat: Number(latitude),
  lng: Number(longitude),
});

export const isSamePoint = (one: LatLng | undefined, other: LatLng): boolean =>
  one?.lat === other.lat && one.lng === other.lng;

/** In metres: near the equator, a degree is as long in each direction. */
export const distance = (one: LatLng, other: LatLng): number =>
  Math.hypot(one.lat - other.lat, one.lng - other.lng) * 111_320;
