import type { ContactChannel } from '../../account/onboarding/onboardingApi';
import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import { isSame } from './savedValues';

/** Whether this address is stored and proved, or this phone number stored. */
export function holdsContact(
  contacts: PartnerContacts | null | undefined,
  channel: ContactChannel,
  value: string,
): boolean {
  const { email, whatsapp } = contacts ?? {};
  return channel === 'EMAIL' ? email?.verified === true && isSame(email.value, value) : isSame(whatsapp?.value, value);
}
