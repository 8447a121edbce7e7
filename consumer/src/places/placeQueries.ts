import { queryOptions } from '@tanstack/react-query';
import { listWards } from '../api/calls/areas';
import { getDeliveryLocation, getSavedLocations } from '../api/calls/savedLocations';

/** The areas that a place can lie in. */
export const wardsQuery = queryOptions({ queryKey: ['wards'], queryFn: listWards, retry: false });

export const savedLocationsQuery = queryOptions({
  queryKey: ['saved-locations'],
  queryFn: getSavedLocations,
  retry: false,
});

export const deliveryLocationQuery = queryOptions({
  queryKey: ['delivery-location'],
  queryFn: getDeliveryLocation,
  staleTime: 60_000,
  retry: false,
});
