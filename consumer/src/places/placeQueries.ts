/*
 * Defines the cached reads behind the place screens: areas, saved places, the delivery place and
 * pickup points near a spot. A failed read isn't repeated, so callers see the error at once.
 * Pickup points are cached per coordinate, and without a point that read is skipped.
 */
import { queryOptions, skipToken } from '@tanstack/react-query';
import { listWards } from '../api/calls/areas';
import type { LatLng } from '../api/calls/mapping';
import { listNearbyPudoStations } from '../api/calls/pudoStations';
import { getDeliveryLocation, getSavedLocations } from '../api/calls/savedLocations';

/** The areas that a place can lie in. */
export const wardsQuery = queryOptions({ queryKey: ['wards'], queryFn: listWards, retry: false });

export const savedLocationsQuery = queryOptions({
  queryKey: ['saved-locations'],
  queryFn: getSavedLocations,
  retry: false,
});

/**
 * Counts as fresh for a minute, so a screen opened within it reuses the answer unless it is
 * invalidated or reset.
 */
export const deliveryLocationQuery = queryOptions({
  queryKey: ['delivery-location'],
  queryFn: getDeliveryLocation,
  staleTime: 60_000,
  retry: false,
});

/** The pickup points near a place. */
export const nearbyPointsQuery = (point: LatLng | undefined) =>
  queryOptions({
    queryKey: ['pudo-stations', point?.lat, point?.lng],
    queryFn: point ? () => listNearbyPudoStations(point.lat, point.lng) : skipToken,
    retry: false,
  });
