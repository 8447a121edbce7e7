import { useEffect, useEffectEvent } from 'react';
import type { AppKey } from '../appKey';
import { clearWaitingReturn, onGoogleReturn, waitingReturn } from './googleReturns';
import { dropPending, type GooglePurpose, loadPending } from './pendingGoogleSignIn';

/** Why a return can't be finished: Google's page gave no code, or what the user began is too old or unknown. */
export type MissingReturn = 'noCode' | 'expired';

/** While the screen is shown, takes the returns from Google's page that belong to the app and the purpose. */
export function useGoogleReturn(
  app: AppKey,
  purpose: GooglePurpose,
  finish: (finishToken: string, returnCode: string) => void,
  missing?: (reason: MissingReturn) => void,
): void {
  const onFinish = useEffectEvent(finish);
  const onMissing = useEffectEvent((reason: MissingReturn) => missing?.(reason));

  useEffect(() => {
    let shown = true;

    const take = async () => {
      const arrived = waitingReturn();
      if (!arrived) return;
      const { record, expired } = await loadPending(app);
      // Another screen may have taken the return meanwhile. Or a newer return has arrived, which has a run of its own.
      if (!shown || waitingReturn() !== arrived) return;

      if (!record) {
        // The system may hand over an old link again. Only the sign-in screen, where the user waits, mentions it.
        if (purpose === 'LINK' && expired !== 'LINK') return;
        clearWaitingReturn();
        onMissing('expired');
        return;
      }
      if (record.purpose !== purpose) return;

      clearWaitingReturn();
      await dropPending(app);
      if (!shown) return;
      if (arrived.code) onFinish(record.finishToken, arrived.code);
      else onMissing('noCode');
    };

    void take();
    const stop = onGoogleReturn(() => void take());
    return () => {
      shown = false;
      stop();
    };
  }, [app, purpose]);
}
