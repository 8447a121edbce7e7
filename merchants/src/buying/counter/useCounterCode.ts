/*
 * Requests a one-time code, holds it while it is valid and replaces it with a message when its
 * time is up. `forget` clears code and message together, and a request begins with it, so an old
 * code is gone even if the new request fails.
 */
import { errorMessage, serverNow } from '@marevo/ui';
import { harmless, useIsMounted, useOneAction } from '@marevo/ui/writes';
import { useEffect, useState } from 'react';
import { issuePudoCounterAuthorization } from '../../api/calls/deliveryPlaces';
import type { CounterAuthorization } from '../../records/Procurement';
import { useSessionCheck } from '../../session/useSessionCheck';

const LOOKS_EXPIRED =
  'The new code seems to have expired already. Check the date and time of this phone, then get another code.';

const msLeft = ({ expiresAt }: CounterAuthorization) => Date.parse(expiresAt) - serverNow();

/** A one-time code for one pickup point, shown until it expires. */
export function useCounterCode() {
  const requireSession = useSessionCheck();
  const { busy, run } = useOneAction();
  const isMounted = useIsMounted();
  const [code, setCode] = useState<CounterAuthorization>();
  const [failure, setFailure] = useState<string>();

  useEffect(() => {
    if (!code) return;
    const timer = setTimeout(() => {
      setCode(undefined);
      setFailure('The code has expired. Get a new one if you still need help.');
    }, msLeft(code));
    // Hiding or replacing a code stops its timer; otherwise the expiry message would appear later
    // for a code that is no longer shown.
    return () => clearTimeout(timer);
  }, [code]);

  const forget = () => {
    setCode(undefined);
    setFailure(undefined);
  };
  const request = (stationId: string) =>
    void run('request', async () => {
      forget();
      try {
        requireSession('Your sign-in changed. Open this page again.');
        const answer = await harmless(issuePudoCounterAuthorization(stationId));
        if (!isMounted()) return;
        // With no time left the timer would fire at once and blame a normal expiry. An unreadable
        // date gives NaN, which also fails this test.
        if (msLeft(answer) > 0) setCode(answer);
        else setFailure(LOOKS_EXPIRED);
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
      }
    });

  return { code, failure, busy, request, forget };
}

export type CounterCodeWork = ReturnType<typeof useCounterCode>;
