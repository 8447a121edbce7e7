import { ThemedText } from '../../controls/text/ThemedText';

/** Tells which phone number of the account the application uses. */
export const AccountPhoneLine = ({ phone }: { phone?: string | null }) => (
  <ThemedText tone="muted">
    {phone
      ? `Your account phone: ${phone}. Marevo uses it for this application - you do not need to enter it again. Change it in your account settings.`
      : 'Your Marevo account has no phone number yet. Add one in your account settings, or enter a contact number below.'}
  </ThemedText>
);
