import { useRef, useState } from 'react';
import { usePhoneBack } from '../../layout/navigation/usePhoneBack';
import { useIsOpen } from '../../writes/useIsOpen';
import type { SessionRecord } from '../sessionRecord';
import type { TwoStepChallenge } from '../twoStepChallenge';
import { isTwoStepChallenge } from '../twoStepChallenge';
import { secondsFromNow } from './secondsFromNow';
import { sessionProblem } from './sessionProblem';

interface CodeStep {
  /** From this time on (ms) a new code may be asked for. */
  resendAt: number;
  verify: (code: string) => Promise<SessionRecord | TwoStepChallenge>;
  resend: () => Promise<{ resendAfterSeconds: number }>;
  expiredText: string;
  onSignedIn: (session: SessionRecord) => void;
  onTwoStep?: (challenge: TwoStepChallenge) => void;
  onBack: () => void;
}

/** A step of the sign-in that a code from an e-mail completes. */
export function useCodeStep({ verify, resend, expiredText, onSignedIn, onTwoStep, onBack, ...start }: CodeStep) {
  const [resendAt, setResendAt] = useState(start.resendAt);
  const [busy, setBusy] = useState(false);
  /** Why this step leads nowhere any more. */
  const [overText, setOverText] = useState<string>();
  const calling = useRef(false);
  const isOpen = useIsOpen();

  const goBack = () => {
    if (!calling.current) onBack();
  };
  usePhoneBack(() => {
    goBack();
    return true;
  });

  const accept = (answer: SessionRecord | TwoStepChallenge) => {
    if (isTwoStepChallenge(answer)) return onTwoStep?.(answer);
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
        if (isOpen()) accept(answer);
      },
      onResend: async () => setResendAt(secondsFromNow((await resend()).resendAfterSeconds)),
      onExpired: () => setOverText(expiredText),
      onBusyChange: (next: boolean) => {
        calling.current = next;
        setBusy(next);
      },
    },
  };
}
