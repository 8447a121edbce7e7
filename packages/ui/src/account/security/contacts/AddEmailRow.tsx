import { securitySettingsApi } from '../../securitySettingsApi';
import { SecurityRow } from '../parts/SecurityRow';
import { addContact } from '../securityChange';
import { useSecurityScreen } from '../securityScreen';
import { useCodeForm } from '../useCodeForm';
import { EmailPanel } from './EmailPanel';

/** A further address that signs in to the account. */
export function AddEmailRow() {
  const { panel, toggle } = useSecurityScreen();
  const open = panel === 'ADD_EMAIL';
  const codeForm = useCodeForm({
    name: 'add-email',
    send: (value) => securitySettingsApi.sendAddContactCode({ channel: 'EMAIL', value }),
    confirm: (value, code) => addContact({ channel: 'EMAIL', value, code }),
    onSaved: () => ({ value: '', text: 'Email added and verified.' }),
  });
  return (
    <>
      <SecurityRow
        testID="contact-add-EMAIL"
        icon="plus"
        title="Add another email address"
        subtitle="Also signs in to your account, once verified"
        chevron={open ? 'down' : 'right'}
        onPress={() => toggle('ADD_EMAIL')}
      />
      {open && (
        <EmailPanel
          {...codeForm}
          name="add-email"
          hint="We'll send a code to the address. It is added only after it's verified, and we'll let your current contacts know. A contact can belong to only one Marevo account."
          label="Email address to add"
        />
      )}
    </>
  );
}
