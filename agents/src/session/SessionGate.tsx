/*
 * Chooses what the agent sees: a spinner while the stored session is read, then the account flow
 * or, behind the app lock, the workspace. Signing in and signing out empty the answer cache before
 * the gate changes, and leave the work on storage and server running behind the screen.
 */
import { AppLockGate, BusyView, lazyPart, MarevoAccountFlow, type SessionRecord } from '@marevo/ui';
import { useEffect, useState } from 'react';
import { bearerToken, holdToken } from './bearerToken';
import { finishEndingAlerts } from './endAlerts';
import { leaveServer } from './leaveServer';
import { queryCache } from './queryCache';
import { forgetStoredSession, isUsableSession, readStoredSession, storeSession } from './storedSession';

const WorkspaceView = lazyPart('WorkspaceView', () => import('../workspace/WorkspaceView'));

type Gate = { state: 'reading' } | { state: 'signedOut' } | { state: 'signedIn' };

/** Restores the agent's sign-in, or asks for one; everything the agent sees afterwards stands inside. */
export function SessionGate() {
  const [gate, setGate] = useState<Gate>({ state: 'reading' });

  useEffect(() => {
    // Turns false on unmount, so a read that ends later changes nothing.
    let open = true;
    void readStoredSession().then((session) => {
      if (!open) return;
      holdToken(session?.token, session?.actor.id);
      setGate(session ? { state: 'signedIn' } : { state: 'signedOut' });
      void finishEndingAlerts();
    });
    return () => {
      open = false;
    };
  }, []);

  const signIn = (session: SessionRecord) => {
    if (!isUsableSession(session)) return;
    // Answers read for the agent before must not show for this one.
    queryCache.clear();
    holdToken(session.token, session.actor.id);
    setGate({ state: 'signedIn' });
    void storeSession(session);
  };

  const signOut = () => {
    // Taken before it is let go: `leaveServer` still signs its calls with it.
    const token = bearerToken();
    holdToken(undefined);
    queryCache.clear();
    setGate({ state: 'signedOut' });
    void forgetStoredSession();
    if (token) void leaveServer(token);
  };

  if (gate.state === 'reading') return <BusyView />;
  if (gate.state === 'signedOut') return <MarevoAccountFlow onSignedIn={signIn} />;
  return (
    <AppLockGate>
      <WorkspaceView onSignOut={signOut} />
    </AppLockGate>
  );
}
