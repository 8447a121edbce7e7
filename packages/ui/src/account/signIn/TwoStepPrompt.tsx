import { type ComponentType, useState } from 'react';
import { accountApi } from '../accountApi';
import { deviceInfo } from '../accountKitConfig';
import { AuthHeading } from '../authScreen/AuthHeading';
import { AuthLogo } from '../authScreen/AuthLogo';
import { type AuthFrameProps, AuthScreen } from '../authScreen/AuthScreen';
import { CodeEntry } from '../authScreen/CodeEntry';
import { TextLink } from '../authScreen/TextLink';
import type { SessionRecord } from '../sessionRecord';
import type { TwoStepState } from './twoStepFrom';
import { useCodeStep } from './useCodeStep';

interface TwoStepPromptProps {
  Frame?: ComponentType<AuthFrameProps>;
  /** Read once, when the prompt opens. */
  state: TwoStepState;
  onBack: () => void;
  onSignedIn: (session: SessionRecord) => void;
}

/** Asks for the code that an account wants as the second step of its sign-in. */
export function TwoStepPrompt({ Frame = AuthScreen, state, onBack, onSignedIn }: TwoStepPromptProps) {
  const [{ challengeToken, channel, destination, resendAt }] = useState(state);
  const { busy, overText, goBack, codeEntry } = useCodeStep({
    resendAt,
    verify: (code) => accountApi.verifyTwoStep({ challengeToken, code, device: deviceInfo() }),
    resend: () => accountApi.resendTwoStep(challengeToken),
    stepWith: (resendAfterSeconds) => ({
      twoStepRequired: true,
      challengeToken,
      channel,
      destination,
      resendAfterSeconds,
    }),
    expiredText: 'This sign-in code has expired. Continue with Google to try again.',
    onSignedIn,
    onBack,
  });

  if (overText) {
    return (
      <Frame testID="sign-in-two-step">
        <AuthLogo />
        <AuthHeading title="Start again" subtitle={overText} />
        <TextLink testID="sign-in-two-step-back" onPress={goBack}>
          Continue with Google
        </TextLink>
      </Frame>
    );
  }
  return (
    <Frame testID="sign-in-two-step">
      <AuthLogo />
      <AuthHeading title="Two-step verification" subtitle={`Enter the code sent to ${destination}.`} />
      <CodeEntry testID="sign-in-two-step" label="Email code" sentMessage="Code sent" {...codeEntry} />
      {!busy && (
        <TextLink testID="sign-in-two-step-back" onPress={goBack}>
          Start again
        </TextLink>
      )}
    </Frame>
  );
}
