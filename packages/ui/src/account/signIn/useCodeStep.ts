import { useRef, useState } from 'react';
import { usePhoneBack } from '../../layout/navigation/usePhoneBack';
import { useIsMounted } from '../../writes/useIsMounted';
import type { SessionRecord } from '../sessionRecord';
import type { TwoStepChallenge } from '../twoStepChallenge';
import { isTwoStepChallenge } from '../twoStepChallenge';
import { type CodeStep, dropStep, keepStep } from './keptStep';
import { secondsFromNow } from './secondsFromNow';
import { sessionProblem } from './sessionProblem';

interface CodeStepOptions {
  /** From this time on (ms) a new code may be asked for. */
  resendAt: number;
  verify: (code: string) => Promise<SessionRecord | TwoStepChallenge>;
  resend: () => Promise<{ resendAfterSeconds: number }>;
  /** Returns the step with a new time until the user may ask for another code. */
  stepWith: (resendAfterSeconds: number) => CodeStep;
  expiredText: string;
  onSignedIn: (session: SessionRecord) => void;
  onTwoStep?: (challenge: TwoStepChallenge) => void;
  onBack: () => void;
}

/** A step of the sign-in that a code from an e-mail completes. */
export function useCodeStep(options: CodeStepOptions) {
  const { verify, resend, stepWith, expiredText, onSignedIn, onTwoStep, onBack, ...start } = options;
  const [resendAt, setResendAt] = useState(start.resendAt);
  const [busy, setBusy] = useState(false);
  /** Why this step leads nowhere any more. */
  const [overText, setOverText] = useState<string>();
  const calling = useRef(false);
  const isMounted = useIsMounted();

  const goBack = () => {
    if (calling.current) return;
    dropStep();
    onBack();
  };
  usePhoneBack(() => {
    goBack();
    return true;
  });

  const accept = (answer: SessionRecord | TwoStepChallenge) => {
    if (isTwoStepChallenge(answer)) {
      keepStep(answer);
      return onTwoStep?.(answer);
    }
    dropStep();
    const problem = sessionProblem(answer);
    if (problem) setOverText(problem);
    else onSignedIn(answer);
  };

  return {
    busy,
    overText,
    goBack,
    codeEntry: {
      resendAt,
      onVerify: async (code: string) => {
        const answer = await verify(code);
        if (isMounted()) accept(answer);
      },
      onResend: async () => {
        const { resendAfterSeconds } = await resend();
        setResendAt(secondsFromNow(resendAfterSeconds));
        keepStep(stepWith(resendAfterSeconds));
      },
      onExpired: () => {
        dropStep();
        setOverText(expiredText);
      },
      onBusyChange: (next: boolean) => {
        calling.current = next;
        setBusy(next);
      },
    },
  };
}
