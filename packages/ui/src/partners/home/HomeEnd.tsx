import { Button } from '../../controls/buttons/Button';
import { Stack } from '../../layout/Stack';
import type { ApplicantHomeProps } from './ApplicantHomeProps';

interface HomeEndProps extends Pick<ApplicantHomeProps, 'onOpenSecurity' | 'onSignOut'> {
  securityLabel?: string;
  /** True while something is being written. */
  securityDisabled?: boolean;
}

/** The last two buttons of an applicant home. Signing out works at every moment. */
export const HomeEnd = ({
  onOpenSecurity,
  onSignOut,
  securityLabel = 'Sign-in & security',
  securityDisabled,
}: HomeEndProps) => (
  <Stack gap={3}>
    <Button
      block
      variant="secondary"
      icon="lock"
      disabled={securityDisabled}
      onPress={onOpenSecurity}
      testID="applicant-security"
    >
      {securityLabel}
    </Button>
    <Button block variant="secondary" icon="sign-out" onPress={onSignOut} testID="applicant-sign-out">
      Sign out
    </Button>
  </Stack>
);
