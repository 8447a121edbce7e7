import { createContext, useContext } from 'react';
import { getCustomerScope } from '../api/clientSession';
import type { ConsumerSession } from './ConsumerSession';

/** Who the customer is, for every screen. */
export interface ConsumerAuthContext {
  /** An agent is shopping for the customer. */
  assisted?: boolean;
  session: ConsumerSession | null;
  /** The stored session is still being read. */
  loading: boolean;
  restoreFailed: boolean;
  retryRestore: () => void;
  /** Forgets the stored session. */
  resetRestore: () => void;
  /** Told on the sign-in screen. */
  sessionNotice: string | null;
  /** The customer is signed in, but only until the app closes. */
  persistenceFailed: boolean;
  retryPersistence: () => void;
  login: (session: ConsumerSession) => void;
  logout: () => void;
}

export const AuthContext = createContext<ConsumerAuthContext | null>(null);

/** Null outside both providers. */
export const useOptionalAuth = () => useContext(AuthContext);

export function useAuth(): ConsumerAuthContext {
  const auth = useOptionalAuth();
  if (!auth) throw new Error('useAuth must be used within AuthProvider');
  return auth;
}

/** The customer who signed in on this device; none while an agent shops for one. */
export function useCustomerScope(): string | null {
  useOptionalAuth(); // draws again when somebody signs in or out
  return getCustomerScope();
}
