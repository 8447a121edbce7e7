import { useEffect, useReducer, useRef, useState } from 'react';
import { useIsMounted } from '../../writes/useIsMounted';
import { useAuth, useNavigation, useRoute } from '../AccountNavProvider';
import { accountApi } from '../accountApi';
import { accountKitConfig, deviceInfo } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import type { SignupGrant } from '../googleSignInOutcome';
import { sameRegistrationDraft } from '../signIn/sameRegistrationDraft';
import { sessionProblem } from '../signIn/sessionProblem';
import { checkSignUp } from './checkSignUp';
import type { RegistrationDetails } from './registrationDetails';
import { signUpFailure } from './signUpFailure';
import { changeSignUp, newSignUp, type SignUpChange, type SignUpState } from './signUpState';
import { useLocationLists } from './useLocationLists';

/** These apps check more before they send, and lead through the form in sections. */
const STRICT: AppKey[] = ['CUSTOMER', 'RIDER'];

/** The sign-up of a person whom Google has just named. */
export function useSignUp(google: SignupGrant) {
  const { app } = accountKitConfig();
  const strict = STRICT.includes(app);
  const { registrationDraft } = useRoute().params ?? {};
  const { replace } = useNavigation();
  const { login } = useAuth();
  const isMounted = useIsMounted();
  const { locations, load } = useLocationLists();

  const [draft] = useState(() => sameRegistrationDraft(registrationDraft, google.registrationIdentity, google.email));
  const [form, change] = useReducer(
    (before: SignUpState, next: SignUpChange) => changeSignUp(before, next, strict),
    newSignUp(google, draft?.details),
  );
  // Set at the tap, so that a second tap sends nothing. After a success, it stays set until the host replaces the
  // screen.
  const sending = useRef(false);

  useEffect(() => change({ type: 'googlePassed', google }), [google]);

  const send = async (details: RegistrationDetails) => {
    const answer = await accountApi.googleSignup({
      googleSignupToken: google.googleSignupToken,
      details,
      device: deviceInfo(),
    });
    const problem = sessionProblem(answer);
    if (problem && app === 'CUSTOMER') throw new Error(problem);
    if (problem) change({ type: 'failed', problem: { text: problem, otherAccount: true } });
    else if (isMounted()) login(answer);
    return !problem;
  };

  const submit = async () => {
    if (sending.current || form.problem?.recovery) return;
    const checked = checkSignUp(form.fields, { strict, lists: locations.lists });
    if ('errors' in checked) return change({ type: 'refused', errors: checked.errors });
    sending.current = true;
    change({ type: 'sent' });
    try {
      sending.current = await send(checked.details);
    } catch (error) {
      sending.current = false;
      change(signUpFailure(error, app, checked.details));
    }
  };

  const passGoogleAgain = () => {
    const identity = google.registrationIdentity;
    const details = form.problem?.recovery;
    if (!details) return replace('SignIn');
    const isKept = identity !== undefined && /^[0-9a-f]{64}$/.test(identity);
    replace('SignIn', {
      registrationRecovery: true,
      registrationDraft: isKept ? { identity, email: google.email, savedAt: Date.now(), details } : undefined,
    });
  };

  const reloadLocations = () => {
    if (strict) change({ type: 'locationsDropped' });
    load();
  };

  return { strict, restored: draft !== undefined, form, change, locations, reloadLocations, submit, passGoogleAgain };
}
