/*
 * Publishes the view of one `MerchantSignIn` through context and renders again when that object
 * replaces its view.
 */
import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { setSessionRejectedHandler } from '../api/sessionRejection';
import { AuthContext, type MerchantAuthContext } from './MerchantAuthContext';
import { MerchantSignIn } from './MerchantSignIn';

/** For a merchant who signs in on this device. An agent's session has `AssistedWholesaleAuthProvider` instead. */
export function AuthProvider({ children }: { children: ReactNode }) {
  // Held in state so that one instance lasts across renders; a new one would start again at
  // `loading` and read the phone anew.
  const [signIn] = useState(() => new MerchantSignIn());
  const view = useSyncExternalStore(signIn.subscribe, signIn.getView);

  useEffect(() => {
    setSessionRejectedHandler(signIn.end);
    const stop = signIn.restore();
    // A rejection after the unmount must not reach this instance.
    return () => {
      stop();
      setSessionRejectedHandler(null);
    };
  }, [signIn]);

  const auth = useMemo<MerchantAuthContext>(
    () => ({ ...view, login: signIn.login, logout: () => void signIn.logout() }),
    [view, signIn],
  );
  return <AuthContext value={auth}>{children}</AuthContext>;
}
