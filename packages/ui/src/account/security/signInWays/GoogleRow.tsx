import { Badge } from '../../../controls/cards/Badge';
import { SecurityRow } from '../parts/SecurityRow';
import { useSecurityScreen } from '../securityScreen';
import { GooglePanel } from './GooglePanel';

export function GoogleRow() {
  const { settings, panel, toggle } = useSecurityScreen();
  const { linked, destination } = settings.signIn;
  const open = panel === 'google';
  return (
    <>
      <SecurityRow
        testID="security-google-row"
        icon="globe"
        title="Google"
        subtitle={
          linked
            ? `${destination || 'Your Google account'} opens Marevo in every app`
            : 'No Google account is linked yet — link one to keep signing in'
        }
        trailing={
          <Badge testID="sign-in-status" tone={linked ? 'healthy' : 'alert'}>
            {linked ? 'Linked' : 'Not linked'}
          </Badge>
        }
        chevron={open ? 'down' : 'right'}
        onPress={() => toggle('google')}
      />
      {open && <GooglePanel />}
    </>
  );
}
