import { useNetworkStatus } from '@marevo/ui';
import { sessionRevision } from '../api/clientSession';
import { useMyCapabilities } from './capabilities';
import { useAuth } from './MerchantAuthContext';

/** The business that buys or sells here, and whether the server can be asked about it now. */
export function useBuyer() {
  const { session } = useAuth();
  const businessId = useMyCapabilities()?.merchantId;
  const { online } = useNetworkStatus();
  const isKnown = !!session && !!businessId;
  return {
    /**
     * Belongs into the key of each read, so that nothing is shown to another business or in a later session. Keys end up
     * in logs, so the session is a number in them, never its token.
     */
    key: [businessId, sessionRevision()] as const,
    isKnown,
    /** The business is known, and there is a connection. */
    isReady: isKnown && online,
  };
}
