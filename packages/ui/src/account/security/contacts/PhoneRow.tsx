import { useReducer } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { TextInput } from '../../../controls/inputs/TextInput';
import { ThemedText } from '../../../controls/text/ThemedText';
import { messageOf } from '../../messageOf';
import { codeForm, EMPTY_CODE_FORM } from '../codeForm';
import { NoticeAlert } from '../parts/NoticeAlert';
import { PanelBox } from '../parts/PanelBox';
import { SecurityRow } from '../parts/SecurityRow';
import { changePhoneNumber } from '../securityChange';
import { useSecurityScreen } from '../securityScreen';

/** The phone number needs no code: it is only a contact. */
export function PhoneRow() {
  const { settings, panel, toggle, run, save, buttonState } = useSecurityScreen();
  const { destination } = settings.contacts.whatsapp;
  const [form, dispatch] = useReducer(codeForm, EMPTY_CODE_FORM);
  const open = panel === 'WHATSAPP';
  const number = form.value.trim();
  const { loading, disabled } = buttonState('phone');

  const store = () =>
    run('phone', async () => {
      dispatch({ type: 'started' });
      try {
        await save(changePhoneNumber(number));
      } catch (error) {
        return dispatch({ type: 'failed', text: messageOf(error) });
      }
      dispatch({ type: 'saved', value: '', text: number ? 'Phone number saved.' : 'Phone number removed.' });
    });

  return (
    <>
      <SecurityRow
        testID="contact-WHATSAPP"
        icon="message"
        title="Phone number"
        subtitle={destination || 'Optional - not added'}
        chevron={open ? 'down' : 'right'}
        onPress={() => toggle('WHATSAPP')}
      />
      {open && (
        <PanelBox testID="contact-panel-WHATSAPP">
          <ThemedText variant="bodySmall" tone="muted">
            A phone number is optional. It is saved as you type it - we never send a WhatsApp or SMS code to it, and it
            is not used to sign in.
          </ThemedText>
          <TextInput
            id="contact-new-WHATSAPP"
            label="Phone number"
            placeholder="+256 701 234 567"
            keyboardType="phone-pad"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="tel"
            editable={!loading}
            value={form.value}
            onChangeText={(value) => dispatch({ type: 'changed', value })}
          />
          <Button
            testID="contact-save-phone"
            variant="secondary"
            loading={loading}
            disabled={disabled || (!number && !destination)}
            onPress={store}
          >
            {!number && destination ? 'Remove number' : 'Save number'}
          </Button>
          <NoticeAlert notice={form.notice} />
        </PanelBox>
      )}
    </>
  );
}
