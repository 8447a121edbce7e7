import { useEffect, useRef, useState } from 'react';
import { useIsMounted } from '../../writes/useIsMounted';
import type { DeviceDescription } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import type { GoogleSignInOutcome } from '../googleSignInOutcome';
import { isApiError } from '../isApiError';
import { beginGoogle, type GooglePost } from './beginGoogle';
import { googleProblem } from './googleProblem';
import { waitingReturn } from './googleReturns';
import { dropPending, loadPending } from './pendingGoogleSignIn';
import { useGoogleReturn } from './useGoogleReturn';

const NOT_COMPLETED = 'Google sign-in could not be completed. Tap Continue with Google to start again.';
const LOST = 'Could not complete sign-in. Check your connection and tap Continue with Google to start again.';

export interface GoogleSignIn {
  app: AppKey;
  post: GooglePost;
  device?: () => DeviceDescription;
  onResult: (outcome: GoogleSignInOutcome) => void;
  /** Takes the text to show, or nothing when a new step begins. */
  onError: (text?: string) => void;
}

/** The two steps of a sign-in, one at a time: the way to Google's page, and its end after the return. */
export function useGoogleSignIn({ app, post, device, onResult, onError }: GoogleSignIn) {
  const [busy, setBusy] = useState(false);
  const running = useRef<'start' | 'finish'>(undefined);
  const next = useRef<() => Promise<void>>(undefined);
  const isMounted = useIsMounted();
  useDropOfEndedLink(app);

  const fail = (text: string) => {
    if (isMounted()) onError(text);
  };

  const run = async (kind: 'start' | 'finish', step: () => Promise<void>) => {
    running.current = kind;
    setBusy(true);
    onError();
    await step();
    const following = next.current;
    next.current = undefined;
    if (following && isMounted()) return run('finish', following);
    running.current = undefined;
    setBusy(false);
  };

  const begin = () => beginGoogle(post, app, 'LOGIN').catch((error: unknown) => fail(googleProblem(error)));

  const finish = async (finishToken: string, returnCode: string) => {
    let outcome: GoogleSignInOutcome | null;
    try {
      outcome = await post('/google/finish', { finishToken, returnCode, device: device?.() });
    } catch (error) {
      return fail(isApiError(error) && error.status < 500 ? googleProblem(error) : LOST);
    }
    // An empty answer tells as little as a lost one.
    if (!outcome) return fail(LOST);
    if (isMounted()) onResult(outcome);
  };

  useGoogleReturn(
    app,
    'LOGIN',
    (finishToken, returnCode) => {
      const step = () => finish(finishToken, returnCode);
      if (running.current === 'start') next.current = step;
      else if (!running.current) void run('finish', step);
    },
    () => fail(NOT_COMPLETED),
  );

  const start = () => {
    if (!running.current) void run('start', begin);
  };
  return { busy, start };
}

/**
 * While the sign-in screen is shown, nobody is signed in: a Google link that the last account has begun must not reach
 * the next one.
 */
function useDropOfEndedLink(app: AppKey): void {
  useEffect(() => {
    if (waitingReturn()) return;
    void loadPending(app).then(({ record }) => (record?.purpose === 'LINK' ? dropPending(app) : undefined));
  }, [app]);
}
