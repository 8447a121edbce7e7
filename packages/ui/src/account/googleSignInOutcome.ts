import type { SessionRecord } from './sessionRecord';
import type { TwoStepChallenge } from './twoStepChallenge';

/** Lets a Google account that the platform does not know sign up. */
export interface SignupGrant {
  googleSignupToken: string;
  email: string;
  fullName?: string | null;
  /** Stays the same whenever this Google account passes: 64 characters of 0-9 and a-f. */
  registrationIdentity?: string;
}

/** The server has sent a code to an existing account that the Google account may open from now on. */
export interface GoogleLinkAttempt {
  linkToken: string;
  destination: string;
  resendAfterSeconds: number;
}

/** How a pass through Google ended. */
export type GoogleSignInOutcome =
  | { status: 'SIGNED_IN'; result: SessionRecord | TwoStepChallenge }
  | ({ status: 'SIGNUP_REQUIRED' } & SignupGrant)
  | ({ status: 'LINK_REQUIRED' } & GoogleLinkAttempt)
  | { status: 'CANCELLED' };
