import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { ContactLines, type ContactLinesProps } from './ContactLines';
import { textOf } from './useValues';

interface ContactFieldsProps extends Omit<ContactLinesProps, 'title' | 'testID'> {
  /** Whose contacts they are, such as "facility". */
  label?: string;
  testID?: string;
}

/** The account's own contacts, or others for a business or a place. */
export function ContactFields({
  values,
  set,
  contacts,
  emailKey,
  whatsappKey,
  sendCode,
  verify,
  label = 'business',
  testID = 'contacts',
}: ContactFieldsProps) {
  const title = label.charAt(0).toUpperCase() + label.slice(1);
  const { contactMode } = values;
  return (
    <Stack gap={3}>
      <ChoiceChips
        label={`${title} contact details`}
        options={[
          { value: 'SAME', label: 'Same as my Marevo account' },
          { value: 'DIFFERENT', label: 'Different' },
        ]}
        value={textOf(contactMode)}
        onChange={(mode) => set('contactMode', mode)}
        testID={`${testID}-mode`}
      />
      {contactMode === 'SAME' && (
        <ThemedText variant="bodySmall" tone="muted">
          Your account's email will be used, and its phone number if you added one. If your account has no phone number,
          choose Different and enter the business one.
        </ThemedText>
      )}
      {contactMode === 'DIFFERENT' && (
        <>
          <ThemedText variant="bodySmall" tone="muted">
            We send a six-digit code to the {label} email (your Marevo account's own email needs no code). The phone
            number is normalized automatically - no code is sent to it.
          </ThemedText>
          <ContactLines
            title={title}
            values={values}
            set={set}
            contacts={contacts}
            emailKey={emailKey}
            whatsappKey={whatsappKey}
            sendCode={sendCode}
            verify={verify}
            testID={testID}
          />
        </>
      )}
    </Stack>
  );
}
