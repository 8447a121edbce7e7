import { type ReactNode, useMemo } from 'react';
import { AuthContext, type MerchantAuthContext } from './MerchantAuthContext';

interface AssistedWholesaleAuthProviderProps {
  /** The assistance context. */
  scope: string;
  expiresAt: string;
  /** Ends the assisted session. */
  onExit: () => void;
  children: ReactNode;
}

/** Signs the agent in for the business that they serve. The agent's token stays in the client. */
export function AssistedWholesaleAuthProvider({
  scope,
  expiresAt,
  onExit,
  children,
}: AssistedWholesaleAuthProviderProps) {
  const auth = useMemo<MerchantAuthContext>(
    () => ({
      session: { token: scope, merchantId: scope, expiresAt, actorType: 'MAREVO_AGENT' },
      loading: false,
      assistedDiscovery: true,
      exitDiscovery: onExit,
      login: () => {
        throw new Error('Merchant sign-in is not available here.');
      },
      logout: onExit,
    }),
    [scope, expiresAt, onExit],
  );
  return <AuthContext value={auth}>{children}</AuthContext>;
}
