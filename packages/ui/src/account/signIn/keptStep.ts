import type { GoogleLinkAttempt } from '../googleSignInOutcome';
import { dropCode, findCode, keepCode, NOBODY } from '../sentCode/keptCode';
import type { TwoStepChallenge } from '../twoStepChallenge';

/** A step of the sign-in that a code from an e-mail completes. */
export type CodeStep = TwoStepChallenge | GoogleLinkAttempt;

const STEP = [NOBODY, 'sign-in'] as const;

/** Keeps the step of a code that has just gone out. */
export function keepStep(facts: CodeStep): void {
  const [account, name] = STEP;
  void keepCode({ account, name, sentAt: Date.now(), facts });
}

export async function findStep(): Promise<CodeStep | undefined> {
  const code = await findCode<CodeStep>(...STEP);
  if (!code) return undefined;
  const { sentAt, facts } = code;
  const resendAfterSeconds = Math.max(0, facts.resendAfterSeconds - (Date.now() - sentAt) / 1000);
  return { ...facts, resendAfterSeconds };
}

export const dropStep = () => void dropCode(...STEP);
