import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import type { IconName } from '../../controls/icons/iconNames';
import { type ApplicantHome, startName } from './useApplicantHome';

interface StartButtonProps {
  home: ApplicantHome;
  /** The kind of the application, in small letters. */
  kind: string;
  data?: FormValues;
  icon?: IconName;
  label: string;
  testID?: string;
}

/** Begins an application. */
export const StartButton = ({ home, kind, data, icon, label, testID }: StartButtonProps) => (
  <Button
    block
    size="lg"
    icon={icon}
    loading={home.running === startName(kind, data)}
    disabled={home.isBusy}
    onPress={() => void home.start(kind, data)}
    testID={testID}
  >
    {label}
  </Button>
);
