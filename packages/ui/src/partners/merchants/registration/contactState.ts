import type { PartnerApplication } from '../../../account/onboarding/partnerApplication';
import type { ContactState, PartnerContacts } from '../../../account/onboarding/partnerContacts';
import { isAccountEmail, isVerified } from '../locationProblem';

/**
 * What is known of an e-mail address. One that was proved once, also for the account, needs no second proof. Of several
 * owners, the first is the one whose address it is.
 */
export function emailState(
  email: unknown,
  application: PartnerApplication,
  [owner, ...others]: (PartnerContacts | undefined)[],
): ContactState | null | undefined {
  const proof = [owner, ...others].find((contacts) => isVerified(email, contacts));
  if (proof) return proof.email;
  const { accountEmail } = application;
  return accountEmail && isAccountEmail(email, application) ? { value: accountEmail, verified: true } : owner?.email;
}

/** The contacts of a partner who has typed this e-mail address. */
export const ownContacts = (email: unknown, application: PartnerApplication): PartnerContacts => ({
  ...application.contacts,
  email: emailState(email, application, [application.contacts]),
});
