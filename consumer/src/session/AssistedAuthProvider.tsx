import { type ReactNode, useMemo } from 'react';
import { AuthContext, type ConsumerAuthContext } from './ConsumerAuthContext';

interface AssistedAuthProviderProps {
  customerId: string;
  expiresAt: string;
  /** Ends the assisted session. */
  onExit: () => void;
  children: ReactNode;
}

const nothing = () => undefined;

/** The customer whom the agent serves. The token stays in the client: screens must not hold the agent's rights. */
export function AssistedAuthProvider({ customerId, expiresAt, onExit, children }: AssistedAuthProviderProps) {
  const auth = useMemo<ConsumerAuthContext>(
    () => ({
      assisted: true,
      session: { token: '', customerId, expiresAt },
      loading: false,
      restoreFailed: false,
      retryRestore: nothing,
      resetRestore: onExit,
      sessionNotice: null,
      persistenceFailed: false,
      retryPersistence: nothing,
      login: () => {
        throw new Error('Customer sign-in is not available here.');
      },
      logout: onExit,
    }),
    [customerId, expiresAt, onExit],
  );
  return <AuthContext value={auth}>{children}</AuthContext>;
}
