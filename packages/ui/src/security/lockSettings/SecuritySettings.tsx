import { AppLockSettings } from '../appLock/AppLockSettings';
import { useSecurityApi } from '../stepUp/SecurityProvider';
import { AccountLockSettings } from './AccountLockSettings';

/** How the app is locked: for the whole account if the app keeps that, otherwise for this phone. */
export function SecuritySettings() {
  const api = useSecurityApi();
  return api ? <AccountLockSettings api={api} /> : <AppLockSettings />;
}
