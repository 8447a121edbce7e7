import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { type ContactCalls, ContactLine } from './ContactLine';
import { type FormHold, textOf } from './useValues';

interface ContactFieldsProps extends FormHold, ContactCalls {
  /** As they are stored. */
  contacts?: PartnerContacts | null;
  /** The names of the form's values. */
  emailKey: string;
  whatsappKey: string;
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
  const calls = { sendCode, verify };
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
          <ContactLine
            channel="EMAIL"
            label={`${title} email`}
            value={textOf(values[emailKey])}
            onChange={(text) => set(emailKey, text)}
            state={contacts?.email}
            {...calls}
            testID={`${testID}-email`}
          />
          <ContactLine
            channel="WHATSAPP"
            label={`${title} phone number`}
            value={textOf(values[whatsappKey])}
            onChange={(text) => set(whatsappKey, text)}
            state={contacts?.whatsapp}
            {...calls}
            testID={`${testID}-whatsapp`}
          />
        </>
      )}
    </Stack>
  );
}
