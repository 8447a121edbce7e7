/*
 * Reads the saved places under a shared cache key, without retries.
 */
import { queryOptions } from '@tanstack/react-query';
import { getSavedLocations } from '../api/calls/savedLocations';

export const savedLocationsQuery = queryOptions({
  queryKey: ['saved-locations'],
  queryFn: getSavedLocations,
  retry: false,
});
