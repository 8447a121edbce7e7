/*
 * Decides whether the agent sees a wait, the sign-in or the workspace. It begins as 'reading' and
 * leaves that state for good once the stored session has been looked up; signing in and out then
 * move it between the other two. The bearer token lives outside React and is set before the state
 * changes, so what is drawn next finds the right one.
 */
import { forgetPictures, share } from '@marevo/device';
import { BusyView, clearWaitingReturn, lazyPart, MarevoAccountFlow, type SessionRecord } from '@marevo/ui';
import { useCallback, useEffect, useState } from 'react';
import { bearerToken, setBearerToken } from './session/bearerToken';
import { finishEndingAlerts, noteSignIn } from './session/endAlerts';
import { leaveServer } from './session/leaveServer';
import { queryCache } from './session/queryCache';
import { startAgentStorage } from './session/startAgentStorage';
import { forgetStoredSession, isUsableSession, readStoredSession, storeSession } from './session/storedSession';

const SignedIn = lazyPart('SignedIn', () => import('./SignedIn'));

type Gate = { state: 'reading' } | { state: 'signedOut' } | { state: 'signedIn' };

/** Restores the agent's sign-in, or asks for one; everything the agent sees afterwards stands inside. */
export function SessionGate() {
  const [gate, setGate] = useState<Gate>({ state: 'reading' });

  const enter = useCallback(({ token, actor }: SessionRecord) => {
    setBearerToken(token, actor.id);
    void noteSignIn();
    startAgentStorage();
    setGate({ state: 'signedIn' });
  }, []);

  useEffect(() => {
    // A read that ends after the gate has gone must set neither a token nor a state.
    let open = true;
    void readStoredSession().then((session) => {
      if (!open) return;
      if (session) enter(session);
      else setGate({ state: 'signedOut' });
    });
    return () => {
      open = false;
    };
  }, [enter]);

  // Turns true once and stays so: the effect runs on leaving 'reading', not at each later sign-in
  // or sign-out.
  const isKnown = gate.state !== 'reading';
  useEffect(() => {
    if (isKnown) void finishEndingAlerts();
  }, [isKnown]);

  // Runs at the start, too: the last run may have left its exported files, or its session may have ended since.
  useEffect(() => {
    if (gate.state !== 'reading') share.removeFiles();
    if (gate.state === 'signedOut') forgetPictures();
  }, [gate.state]);

  const signIn = (session: SessionRecord) => {
    // An unusable session changes nothing, and the sign-in stays on screen.
    if (!isUsableSession(session)) return;
    queryCache.clear();
    enter(session);
    void storeSession(session);
  };

  const signOut = () => {
    // Taken before it is cleared, because leaving the server needs the token of the session that
    // ends.
    const token = bearerToken();
    setBearerToken(undefined);
    clearWaitingReturn();
    queryCache.clear();
    setGate({ state: 'signedOut' });
    // Neither this nor the call to the server is awaited, so the screen changes at once, whatever
    // the network does.
    void forgetStoredSession();
    if (token) void leaveServer(token);
  };

  if (gate.state === 'reading') return <BusyView />;
  if (gate.state === 'signedOut') return <MarevoAccountFlow onSignedIn={signIn} />;
  return <SignedIn onSignOut={signOut} />;
}
