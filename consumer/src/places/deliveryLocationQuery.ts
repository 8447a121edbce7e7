/*
 * Defines the query for the delivery place: fresh for a minute, never retried.
 */
import { queryOptions } from '@tanstack/react-query';
import { getDeliveryLocation } from '../api/calls/savedLocations';

export const deliveryLocationQuery = queryOptions({
  queryKey: ['delivery-location'],
  queryFn: getDeliveryLocation,
  staleTime: 60_000,
  retry: false,
});
