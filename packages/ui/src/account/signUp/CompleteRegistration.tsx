/*
 * Picks the body of the registration screen by whether the route carries a Google sign-up grant.
 * With one, the form gets it and does all further work; without one, the only way on is back to
 * sign-in.
 */
import type { ComponentType } from 'react';
import { Button } from '../../controls/buttons/Button';
import { useNavigation, useRoute } from '../AccountNavProvider';
import { AuthHeading } from '../authScreen/AuthHeading';
import { AuthLogo } from '../authScreen/AuthLogo';
import { type AuthFrameProps, AuthScreen } from '../authScreen/AuthScreen';
import { SignUpForm } from './SignUpForm';

/** Opens an account for a person whose Google account the platform does not know yet. */
export function CompleteRegistration({ Frame = AuthScreen }: { Frame?: ComponentType<AuthFrameProps> }) {
  // The route may have no params at all; the empty object then leaves google undefined, which
  // leads to the restart branch.
  const { google } = useRoute().params ?? {};
  const { replace } = useNavigation();
  return (
    <Frame testID="complete-registration-screen">
      <AuthLogo />
      {google ? (
        <SignUpForm google={google} />
      ) : (
        <>
          <AuthHeading title="Start again" subtitle="This registration has expired." />
          <Button size="lg" block onPress={() => replace('SignIn')} testID="complete-registration-restart">
            Continue with Google
          </Button>
        </>
      )}
    </Frame>
  );
}
