import { useEffect, useState } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { Switch } from '../../../controls/inputs/Switch';
import { AnswerAlert } from '../../../layout/AnswerAlert';
import {
  type AppLockStatus,
  appLockStatus,
  isAppLockEnabled,
  openDeviceSecuritySettings,
  setAppLockEnabled,
  unlockWithDevice,
} from '../../../security/appLock/appLock';
import { SecurityRow } from '../parts/SecurityRow';
import { useSecurityScreen } from '../securityScreen';

interface DeviceLock extends AppLockStatus {
  on: boolean;
}

/** The device's own lock in front of the app. */
export function BiometricsRow() {
  const { run, busy } = useSecurityScreen();
  const [lock, setLock] = useState<DeviceLock>();
  const [error, setError] = useState('');

  const look = () => readDeviceLock().then(setLock);
  useEffect(() => void readDeviceLock().then(setLock), []);

  if (!lock) return null;
  const row = { testID: 'security-biometrics-row', icon: 'fingerprint', title: 'Use biometrics' } as const;
  if (!lock.supported) {
    return <SecurityRow {...row} muted subtitle="This device has no fingerprint, face or screen-lock support" />;
  }
  if (!lock.enrolled) {
    const setUp = () => void openDeviceSecuritySettings().then(look, look);
    return (
      <SecurityRow
        {...row}
        subtitle="Set up a fingerprint, face or screen lock on this phone first"
        trailing={
          <Button testID="biometrics-enroll" variant="secondary" size="sm" onPress={setUp}>
            Set up
          </Button>
        }
      />
    );
  }

  const turn = (on: boolean) =>
    run('biometrics', async () => {
      setError('');
      if (on && !(await unlockWithDevice(PROMPT).catch(() => false))) return setError(NOT_TURNED_ON);
      // If the phone can't store the new position, the switch keeps the old one.
      await setAppLockEnabled(on).then(
        () => setLock({ ...lock, on }),
        () => undefined,
      );
    });
  return (
    <>
      <SecurityRow
        {...row}
        subtitle="Unlock Marevo with your device"
        trailing={
          <Switch
            testID="biometrics-switch"
            label="Use biometrics to unlock Marevo"
            on={lock.on}
            onChange={turn}
            disabled={busy}
          />
        }
      />
      {error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null}
    </>
  );
}

const PROMPT = 'Confirm it is you to turn on biometric unlock';
const NOT_TURNED_ON =
  'Biometric unlock was not turned on (cancelled, not recognised, or temporarily locked). Try again later.';

async function readDeviceLock(): Promise<DeviceLock> {
  try {
    return { ...(await appLockStatus()), on: await isAppLockEnabled() };
  } catch {
    return { supported: false, enrolled: false, on: false };
  }
}
