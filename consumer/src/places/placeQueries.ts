import { queryOptions } from '@tanstack/react-query';
import { getDeliveryLocation, getSavedLocations } from '../api/calls/savedLocations';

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
