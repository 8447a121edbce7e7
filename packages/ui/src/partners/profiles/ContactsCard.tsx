import type { ContactChannel } from '../../account/onboarding/onboardingApi';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { ContactLine } from '../fields/ContactLine';
import { holdsContact } from '../save/holdsContact';
import type { Profiles } from './Profiles';
import type { PartnerProfile } from './partnerProfiles';
import { profileContacts } from './profileCalls';

interface ContactsCardProps<Profile extends PartnerProfile> {
  profiles: Profiles<Profile>;
  profile: Profile;
  /** Where the server keeps its contacts. */
  path: string;
}

/** How customers and Marevo reach a partner. Each contact is saved by itself, beside the form. */
export function ContactsCard<Profile extends PartnerProfile>({ profiles, profile, path }: ContactsCardProps<Profile>) {
  const { id, contacts } = profile;
  const calls = profileContacts(path);
  const verify = (channel: ContactChannel, value: string, code: string) =>
    profiles.change(
      () => calls.verify(channel, value, code),
      () => holdsContact(profiles.find(id)?.contacts, channel, value),
    );
  const line = { sendCode: calls.sendCode, verify };
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Contact details</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Changing these never changes the email you sign in with. A new email is used only after the code we send to it
          is entered; a phone number is normalized automatically (no code).
        </ThemedText>
        <ContactLine
          {...line}
          channel="EMAIL"
          label="Email"
          value={contacts?.email?.value ?? ''}
          state={contacts?.email}
          testID="profile-email"
        />
        <ContactLine
          {...line}
          channel="WHATSAPP"
          label="Phone number"
          value={contacts?.whatsapp?.value ?? ''}
          state={contacts?.whatsapp}
          testID="profile-whatsapp"
        />
      </Stack>
    </Card>
  );
}
