import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import { type ContactCalls, ContactLine } from './ContactLine';
import { type FormHold, textOf } from './useValues';

export interface ContactLinesProps extends FormHold, ContactCalls {
  /** Whose contacts these are, such as "Pickup point". */
  title: string;
  /** The contacts as they are stored. */
  contacts?: PartnerContacts | null;
  /** The names that the two contacts have among the form's values. */
  emailKey: string;
  whatsappKey: string;
  testID: string;
}

/** The e-mail address and the phone number of a partner, or of one of their places. */
export function ContactLines({
  title,
  values,
  set,
  contacts,
  emailKey,
  whatsappKey,
  testID,
  sendCode,
  verify,
}: ContactLinesProps) {
  const calls = { sendCode, verify };
  return (
    <>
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
  );
}
