import { getCustomerScope } from '../api/clientSession';
import { useOptionalAuth } from '../session/ConsumerAuthContext';
import { orderWork } from './OrderWork';

/** What this phone does about the order of the customer who is served. */
export function useOrderWork() {
  const session = useOptionalAuth()?.session;
  const customerId = getCustomerScope() ?? session?.customerId ?? '';
  return { customerId, work: orderWork(customerId) };
}
