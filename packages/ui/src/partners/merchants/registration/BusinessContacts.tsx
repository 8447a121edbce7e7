import { ChoiceChips } from '../../../account/authScreen/ChoiceChips';
import { ContactFields } from '../../fields/ContactFields';
import { ContactLine } from '../../fields/ContactLine';
import { FormText } from '../../fields/FormText';
import { string } from '../draftReaders';
import { ownContacts } from './contactState';
import { variantOf } from './registrationTitle';
import type { Registration } from './useRegistration';

/** How to reach the business. */
export function BusinessContacts({ registration }: { registration: Registration }) {
  const { application, draft, set, form } = registration;
  const { sendCode, verify } = form.fieldCalls;
  const { accountPhone, accountEmail } = application;
  const contacts = ownContacts(draft.companyEmail, application);
  const hold = { values: draft, set };
  if (variantOf(draft) !== 'restaurant') {
    return (
      <ContactFields
        {...hold}
        emailKey="companyEmail"
        whatsappKey="companyWhatsapp"
        label="business"
        contacts={contacts}
        sendCode={sendCode}
        verify={verify}
        testID="co-contacts"
      />
    );
  }
  return (
    <>
      {accountPhone && (
        <ChoiceChips
          label="Phone for your restaurant"
          options={[
            { value: 'SAME', label: accountPhone },
            { value: 'DIFFERENT', label: 'Use another number' },
          ]}
          value={draft.contactMode}
          onChange={(mode) => set('contactMode', mode)}
          testID="co-contacts-mode"
        />
      )}
      {draft.contactMode === 'DIFFERENT' && (
        <>
          <FormText
            {...hold}
            name="companyWhatsapp"
            label="Restaurant phone number"
            keyboardType="phone-pad"
            testID="co-contacts-phone"
          />
          {!accountEmail && (
            <ContactLine
              channel="EMAIL"
              label="Email"
              value={string(draft.companyEmail)}
              onChange={(text) => set('companyEmail', text)}
              state={contacts.email}
              sendCode={sendCode}
              verify={verify}
              testID="co-restaurant-email"
            />
          )}
        </>
      )}
    </>
  );
}
