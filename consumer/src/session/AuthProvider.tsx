import { watchExpiry } from '@marevo/ui/client';
import { type ReactNode, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { setSessionRejectedHandler } from '../api/sessionRejection';
import { AuthContext, type ConsumerAuthContext } from './ConsumerAuthContext';
import { CustomerSignIn } from './CustomerSignIn';

interface AuthProviderProps {
  /** Called at every sign-in and sign-out, before any call goes out under the new one. */
  onSessionChange: () => void;
  children: ReactNode;
}

/** For a customer who signs in on this device. An agent's assisted session has `AssistedAuthProvider` instead. */
export function AuthProvider({ onSessionChange, children }: AuthProviderProps) {
  const latest = useRef(onSessionChange);
  useEffect(() => {
    latest.current = onSessionChange;
  });
  const [signIn] = useState(() => new CustomerSignIn(() => latest.current()));
  const view = useSyncExternalStore(signIn.subscribe, signIn.getView);

  useEffect(() => {
    setSessionRejectedHandler(signIn.end);
    const stop = signIn.start();
    return () => {
      stop();
      setSessionRejectedHandler(null);
    };
  }, [signIn]);

  const { session } = view;
  useEffect(() => (session ? watchExpiry(session.expiresAt, signIn.end) : undefined), [session, signIn]);

  const auth = useMemo<ConsumerAuthContext>(() => {
    const { login, logout, retryRestore, resetRestore, retryPersistence } = signIn;
    return { ...view, login, logout, retryRestore, resetRestore, retryPersistence };
  }, [signIn, view]);
  return <AuthContext value={auth}>{children}</AuthContext>;
}
