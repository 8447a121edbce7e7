import { useNetworkStatus } from '@marevo/ui';
import { useMyCapabilities } from './capabilities';
import { useAuth } from './MerchantAuthContext';

/** The business for which goods are bought, and whether it can be asked for now. */
export function useBuyer() {
  const { session } = useAuth();
  const businessId = useMyCapabilities()?.merchantId;
  const { online } = useNetworkStatus();
  const isKnown = !!session && !!businessId;
  return {
    /** Belongs into the key of each read, so that nothing is shown to another business or in a later session. */
    key: [businessId, session?.token] as const,
    isKnown,
    /** It is known, and there is a connection. */
    isReady: isKnown && online,
  };
}
