import { useQuery } from '@tanstack/react-query';
import { getCustomerScope } from '../api/clientSession';
import { deliveryLocationQuery } from '../places/deliveryLocationQuery';
import { useOptionalAuth } from '../session/ConsumerAuthContext';

/**
 * Whom the screens serve, for the keys of what is read for them. Unlike `getCustomerScope` it also names the customer
 * for whom an agent shops.
 */
export const useServedCustomer = (): string =>
  useOptionalAuth()?.session?.customerId || getCustomerScope() || 'session';

/** Keys what is recommended, which depends on the customer and on where the orders go. */
export function useFeedScope(): string {
  const customer = useServedCustomer();
  const { data } = useQuery(deliveryLocationQuery);
  return `${customer}:${data?.active?.saved_location_id || 'default'}`;
}
