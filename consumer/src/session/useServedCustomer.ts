import { getCustomerScope } from '../api/clientSession';
import { useOptionalAuth } from './ConsumerAuthContext';

/**
 * The customer whom the screens serve, for the keys of what is read for them. Unlike `getCustomerScope` it also names
 * the customer for whom an agent shops.
 */
export const useServedCustomer = (): string =>
  useOptionalAuth()?.session?.customerId || getCustomerScope() || 'session';
