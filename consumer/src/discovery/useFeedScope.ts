import { useQuery } from '@tanstack/react-query';
import { deliveryLocationQuery } from '../places/placeQueries';
import { useServedCustomer } from '../session/useServedCustomer';

/**
 * Keys what is recommended, which depends on the customer and on where the orders go. Undefined while that place is
 * read for the first time: the recommendations would otherwise be read twice.
 */
export function useFeedScope(): string | undefined {
  const customer = useServedCustomer();
  const { data, isLoading } = useQuery(deliveryLocationQuery);
  return isLoading ? undefined : `${customer}:${data?.active?.saved_location_id || 'default'}`;
}
