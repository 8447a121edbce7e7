import { getCustomerScope } from '../api/clientSession';
import { useOptionalAuth } from './ConsumerAuthContext';

/** The customer who signed in on this device; none while an agent shops for one. */
export function useCustomerScope(): string | null {
  useOptionalAuth(); // draws again when somebody signs in or out
  return getCustomerScope();
}
