import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { TOKENS } from '../../theme/tokens';
import { useAuth, useLoginFooter, useNavigation, useRoute } from '../AccountNavProvider';
import { accountApi } from '../accountApi';
import { accountKitConfig, deviceInfo } from '../accountKitConfig';
import { appDisplayName } from '../appDisplayName';
import { AuthHeading } from '../authScreen/AuthHeading';
import { AuthLogo } from '../authScreen/AuthLogo';
import { type AuthFrameProps, AuthScreen } from '../authScreen/AuthScreen';
import { LegalLine } from '../authScreen/LegalLine';
import { ContinueWithGoogle } from '../google/ContinueWithGoogle';
import type { GoogleSignInOutcome } from '../googleSignInOutcome';
import type { SessionRecord } from '../sessionRecord';
import type { TwoStepChallenge } from '../twoStepChallenge';
import { isTwoStepChallenge } from '../twoStepChallenge';
import { type CodeStep, findStep, keepStep } from './keptStep';
import { sameRegistrationDraft } from './sameRegistrationDraft';
import { sessionProblem } from './sessionProblem';
import { TwoStepPrompt } from './TwoStepPrompt';
import { type TwoStepState, twoStepFrom } from './twoStepFrom';

interface SignInProps {
  Frame?: ComponentType<AuthFrameProps>;
  /** Stands below the button. */
  intro?: ReactNode;
}

/** How long the page waits for what the phone has kept. */
const STORE_MS = 1000;

type Notice = { cancelled: true } | { error: string };

/** The first screen of every app of the family: Google is the only way in. */
export function SignIn({ Frame = AuthScreen, intro }: SignInProps) {
  const { app } = accountKitConfig();
  const { navigate, replace } = useNavigation();
  const { registrationRecovery, registrationDraft } = useRoute().params ?? {};
  const { login } = useAuth();
  const loginFooter = useLoginFooter();
  const [notice, setNotice] = useState<Notice>();
  const [twoStep, setTwoStep] = useState<TwoStepState>();
  const [isKnown, setIsKnown] = useState(false);
  const go = registrationRecovery ? replace : navigate;

  const enterCode = (step: CodeStep) => {
    if (isTwoStepChallenge(step)) setTwoStep(twoStepFrom(step));
    else go('ConfirmGoogleLink', { link: step });
  };
  const goOn = useEffectEvent(enterCode);
  useEffect(() => {
    let isWaiting = true;
    const goOnWith = (step?: CodeStep) => {
      if (!isWaiting) return;
      isWaiting = false;
      if (step) goOn(step);
      setIsKnown(true);
    };
    // The phone may have ended the app while the user looked for their code: they can still enter it.
    findStep().then(goOnWith, () => goOnWith());
    // The user can sign in even if the phone's store does not answer.
    const limit = setTimeout(goOnWith, STORE_MS);
    return () => {
      isWaiting = false;
      clearTimeout(limit);
    };
  }, []);

  const accept = (result: SessionRecord | TwoStepChallenge) => {
    if (isTwoStepChallenge(result)) {
      if (registrationRecovery) replace('SignIn');
      keepStep(result);
      return enterCode(result);
    }
    const problem = sessionProblem(result);
    if (problem) setNotice({ error: problem });
    else login(result);
  };

  const follow = (outcome: GoogleSignInOutcome) => {
    if (outcome.status === 'CANCELLED') setNotice({ cancelled: true });
    if (outcome.status === 'SIGNED_IN') accept(outcome.result);
    if (outcome.status === 'SIGNUP_REQUIRED') {
      const { googleSignupToken, email, fullName, registrationIdentity } = outcome;
      go('CompleteRegistration', {
        google: { googleSignupToken, email, fullName, registrationIdentity },
        registrationDraft: sameRegistrationDraft(registrationDraft, registrationIdentity, email),
      });
    }
    if (outcome.status === 'LINK_REQUIRED') {
      const { linkToken, destination, resendAfterSeconds } = outcome;
      const link = { linkToken, destination, resendAfterSeconds };
      keepStep(link);
      enterCode(link);
    }
  };

  if (twoStep) {
    return <TwoStepPrompt Frame={Frame} state={twoStep} onBack={() => setTwoStep(undefined)} onSignedIn={login} />;
  }
  return (
    // Unseen at first: a user who has a code to enter must not see this step before.
    <View style={[styles.page, !isKnown && styles.unseen]}>
      <Frame testID="sign-in-screen">
        <View style={styles.around} />
        <AuthLogo />
        {app === 'CUSTOMER' ? (
          <AuthHeading title="Welcome to Marevo" subtitle="Use your Google account to join Marevo or sign in again." />
        ) : (
          <AuthHeading title={`Sign in to ${appDisplayName(app)}`} />
        )}
        {registrationRecovery && (
          <InlineAlert testID="registration-google-recovery">
            Continue with the same Google account. If your account was created, you will sign in. Otherwise you can
            finish registration.
          </InlineAlert>
        )}
        {notice && 'error' in notice && (
          <AnswerAlert tone="alert" testID="sign-in-error">
            {notice.error}
          </AnswerAlert>
        )}
        {notice && 'cancelled' in notice && (
          <InlineAlert testID="sign-in-cancelled">
            Sign-in was cancelled. Tap Continue with Google to try again.
          </InlineAlert>
        )}
        <ContinueWithGoogle
          app={app}
          post={(path, body) => accountApi.googlePost(path, body)}
          device={deviceInfo}
          onResult={follow}
          onError={(error) => setNotice(error ? { error } : undefined)}
          onUnavailable={<Unavailable />}
        />
        {intro}
        <View style={styles.legal}>
          <LegalLine />
        </View>
        {loginFooter}
        <View style={styles.around} />
      </Frame>
    </View>
  );
}

function Unavailable() {
  return (
    <InlineAlert testID="sign-in-unavailable">
      Sign-in is unavailable on this device. Open Marevo in a browser or the mobile app.
    </InlineAlert>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  unseen: { opacity: 0 },
  // Centres this screen only. If the frame did so, the steps of a sign-up would jump as they grow and shrink.
  around: { flexGrow: 1 },
  legal: { marginTop: TOKENS.space[2] },
});
