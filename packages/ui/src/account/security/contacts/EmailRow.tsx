import { Badge } from '../../../controls/cards/Badge';
import { Icon } from '../../../controls/icons/Icon';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { useTheme } from '../../../theme/ThemeProvider';
import { tintForeground } from '../../../theme/tints';
import { securitySettingsApi } from '../../securitySettingsApi';
import { SecurityRow } from '../parts/SecurityRow';
import { changeEmail } from '../securityChange';
import { useSecurityScreen } from '../securityScreen';
import { useCodeForm } from '../useCodeForm';
import { EmailPanel } from './EmailPanel';

/** The account's main address. A new one takes its place once a code has confirmed it. */
export function EmailRow() {
  const { settings, panel, toggle } = useSecurityScreen();
  const { destination, verified } = settings.contacts.email;
  const open = panel === 'EMAIL';
  const codeForm = useCodeForm({
    name: 'change-email',
    send: (value) => securitySettingsApi.sendContactCode({ channel: 'EMAIL', value }),
    confirm: changeEmail,
    onSaved: () => ({ value: '', text: 'Email updated and verified.' }),
  });
  return (
    <>
      <SecurityRow
        testID="contact-EMAIL"
        icon="mail"
        title="Email"
        subtitle={destination || 'No email address yet'}
        trailing={verified && destination ? <VerifiedMark /> : <Badge>Not verified</Badge>}
        chevron={open ? 'down' : 'right'}
        onPress={() => toggle('EMAIL')}
      />
      {open && (
        <EmailPanel
          {...codeForm}
          name="change-email"
          hint="We'll send a code to the new address. Your current one stays in place until the new one is verified, and we'll let the old one know it changed. Your other devices will be signed out."
          label={destination ? 'New email address' : 'Email address'}
        />
      )}
    </>
  );
}

function VerifiedMark() {
  const theme = useTheme();
  const color = tintForeground(theme.chrome, theme);
  return (
    <Row gap={1}>
      <Icon name="check-circle" size={18} color={color} />
      <ThemedText variant="label" style={{ color }}>
        Verified
      </ThemedText>
    </Row>
  );
}
