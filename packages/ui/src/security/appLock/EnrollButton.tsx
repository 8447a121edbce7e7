import { Button } from '../../controls/buttons/Button';
import { openDeviceSecuritySettings } from './appLock';

/** Leads to the phone's settings, for users without a screen lock. */
export function EnrollButton({ onReturn }: { onReturn?: () => void }) {
  const open = () => {
    openDeviceSecuritySettings().then(onReturn, () => undefined);
  };
  return (
    <Button variant="secondary" icon="lock" block onPress={open} testID="app-lock-enroll">
      Set up a screen lock on this phone
    </Button>
  );
}
