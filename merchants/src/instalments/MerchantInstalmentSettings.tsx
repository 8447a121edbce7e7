/*
 * Draws the screen for a shop's terms of paying bit by bit. Settings, and with it the read, is
 * mounted only for a session that holds the "users.manage" permission; others get NotAllowed.
 * LiveState then passes what was read to TermsForm.
 */
import { Screen } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { getInstalmentSettings } from '../api/calls/instalments';
import { useMyPermissions } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { LiveState } from './LiveState';
import { NotAllowed } from './NotAllowed';
import { TermsForm } from './TermsForm';
import { useLive } from './useLive';

/** On which terms the customers of a shop may pay bit by bit. */
export function MerchantInstalmentSettings() {
  const { session } = useAuth();
  // Permissions that are not known yet count as missing, so the form cannot appear before they are
  // there.
  const mayChange = useMyPermissions()?.includes('users.manage') ?? false;
  const { goBack } = useNavigation();
  return (
    <Screen title="Pay bit by bit" back={{ label: 'Business', onPress: goBack }}>
      {session && mayChange ? (
        <Settings key={session.token} />
      ) : (
        <NotAllowed text="You do not have permission to change store settings." />
      )}
    </Screen>
  );
}

function Settings() {
  const live = useLive({ name: ['settings'], read: getInstalmentSettings });
  return (
    <LiveState live={live} offline="Connect to see your settings.">
      {(settings) => <TermsForm settings={settings} live={live} />}
    </LiveState>
  );
}
