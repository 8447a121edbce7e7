import type { ReactNode } from 'react';
import type { GoogleLinkAttempt, SignupGrant } from './googleSignInOutcome';
import type { SessionRecord } from './sessionRecord';
import type { SignupDraft } from './signUp/signupDraft';

/** What account screens hand to each other; each reads its own part. */
export interface AccountParams {
  /** For "CompleteRegistration". */
  google?: SignupGrant;
  /** For "ConfirmGoogleLink". */
  link?: GoogleLinkAttempt;
  /** For "SignIn": the user comes back to pass Google again after a sign-up without a clear end. */
  registrationRecovery?: boolean;
  /** For "SignIn", which passes it on to "CompleteRegistration". */
  registrationDraft?: SignupDraft;
}

/** How account screens move and hand over a finished sign-in, whichever navigation they stand in. */
export interface AccountNavValue {
  nav: {
    /** Screens are "SignIn", "CompleteRegistration" and "ConfirmGoogleLink". */
    navigate: (screen: string, params?: AccountParams) => void;
    replace: (screen: string, params?: AccountParams) => void;
    goBack: () => void;
  };
  params?: AccountParams;
  login: (session: SessionRecord) => void;
  /** Stands at the foot of the sign-in screen. */
  loginFooter?: ReactNode;
}
