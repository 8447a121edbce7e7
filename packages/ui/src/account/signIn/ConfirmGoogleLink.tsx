import { type ComponentType, useEffect, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { useAuth, useNavigation, useRoute } from '../AccountNavProvider';
import { accountApi } from '../accountApi';
import { deviceInfo } from '../accountKitConfig';
import { AuthHeading } from '../authScreen/AuthHeading';
import { AuthLogo } from '../authScreen/AuthLogo';
import { type AuthFrameProps, AuthScreen } from '../authScreen/AuthScreen';
import { CodeEntry } from '../authScreen/CodeEntry';
import { TextLink } from '../authScreen/TextLink';
import type { GoogleLinkAttempt } from '../googleSignInOutcome';
import { dropStep } from './keptStep';
import { secondsFromNow } from './secondsFromNow';
import { TwoStepPrompt } from './TwoStepPrompt';
import { type TwoStepState, twoStepFrom } from './twoStepFrom';
import { useCodeStep } from './useCodeStep';

const EXPIRED = 'This code has expired or the sign-in could not be completed. Continue with Google to try again.';

/** Links the chosen Google account to the account that has its e-mail address already, by a code sent there. */
export function ConfirmGoogleLink({ Frame = AuthScreen }: { Frame?: ComponentType<AuthFrameProps> }) {
  const link = useRoute().params?.link;
  return isUsable(link) ? <LinkCode Frame={Frame} link={link} /> : <StartAgain Frame={Frame} reason={EXPIRED} />;
}

const isUsable = (link?: GoogleLinkAttempt): link is GoogleLinkAttempt =>
  Boolean(link?.linkToken && link.destination && Number.isFinite(link.resendAfterSeconds)) &&
  Number(link?.resendAfterSeconds) >= 0;

function LinkCode({ Frame, link }: { Frame: ComponentType<AuthFrameProps>; link: GoogleLinkAttempt }) {
  const { replace } = useNavigation();
  const { login } = useAuth();
  const [twoStep, setTwoStep] = useState<TwoStepState>();
  const [firstResend] = useState(() => secondsFromNow(link.resendAfterSeconds));
  const { linkToken, destination } = link;
  const restart = () => replace('SignIn');
  const { busy, overText, goBack, codeEntry } = useCodeStep({
    resendAt: firstResend,
    verify: (code) => accountApi.verifyGoogleLink({ linkToken, code, device: deviceInfo() }),
    resend: () => accountApi.resendGoogleLink(linkToken),
    stepWith: (resendAfterSeconds) => ({ linkToken, destination, resendAfterSeconds }),
    expiredText: EXPIRED,
    onSignedIn: login,
    onTwoStep: (challenge) => setTwoStep(twoStepFrom(challenge)),
    onBack: restart,
  });

  if (twoStep) return <TwoStepPrompt Frame={Frame} state={twoStep} onBack={restart} onSignedIn={login} />;
  if (overText) return <StartAgain Frame={Frame} reason={overText} />;
  return (
    <Frame testID="confirm-google-link-screen">
      <AuthLogo />
      <AuthHeading
        title="Verify your email"
        subtitle={`Enter the code sent to ${destination} to link your existing Marevo account.`}
      />
      <CodeEntry testID="confirm-google-link" label="Email code" sentMessage="Code sent" {...codeEntry} />
      <ThemedText variant="bodySmall" tone="muted" style={{ textAlign: 'center' }}>
        No access to this email? Contact Marevo Support.
      </ThemedText>
      {!busy && (
        <TextLink testID="confirm-google-link-cancel" onPress={goBack}>
          Cancel
        </TextLink>
      )}
    </Frame>
  );
}

function StartAgain({ Frame, reason }: { Frame: ComponentType<AuthFrameProps>; reason: string }) {
  const { replace } = useNavigation();
  // Otherwise the sign-in screen would lead back here.
  useEffect(dropStep, []);
  return (
    <Frame testID="confirm-google-link-screen">
      <AuthLogo />
      <AuthHeading title="Start again" subtitle={reason} />
      <Button size="lg" block testID="confirm-google-link-restart" onPress={() => replace('SignIn')}>
        Continue with Google
      </Button>
    </Frame>
  );
}
