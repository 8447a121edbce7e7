import { queryOptions } from '@tanstack/react-query';
import { listDeliveryLocations } from '../api/calls/deliveryPlaces';

/** Where goods can go. `key` names the buyer. */
export const deliveryLocationsQuery = (key: readonly unknown[]) =>
  queryOptions({ queryKey: ['delivery-locations', ...key], queryFn: listDeliveryLocations });
