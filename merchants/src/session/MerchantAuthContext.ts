import { createContext, useContext } from 'react';

/** Who is signed in to wholesale: a merchant, or an agent who buys for a business. */
export interface MerchantSession {
  /** Names the session: a merchant's bearer token, or the assistance context of an agent. */
  token: string;
  merchantId: string;
  expiresAt: string;
  actorType: string;
}

export interface MerchantAuthContext {
  session: MerchantSession | null;
  /** The stored sign-in is still being read. */
  loading: boolean;
  /** An agent buys for the business: what only its own members may do is hidden. */
  assistedDiscovery?: boolean;
  /** Ends the assisted session. */
  exitDiscovery?: () => void;
  login: (session: MerchantSession) => void;
  logout: () => void;
}

export const AuthContext = createContext<MerchantAuthContext | null>(null);

export function useAuth(): MerchantAuthContext {
  const auth = useContext(AuthContext);
  if (!auth) throw new Error('useAuth must be used within AuthProvider');
  return auth;
}

/** The context of an agent's assisted session; null for a merchant who signed in, and outside any provider. */
export function useAssistedWholesaleUI(): MerchantAuthContext | null {
  const auth = useContext(AuthContext);
  return auth?.assistedDiscovery ? auth : null;
}
