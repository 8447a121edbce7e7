import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { ContactChannel } from '../../account/onboarding/onboardingApi';
import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import type { NewPayoutAccount } from '../../account/onboarding/payoutAccount';
import type { ChangeValues } from './formEntries';
import type { FormHold } from './useValues';

/**
 * What a form does besides changing its values. `placeKey` names one place of the company; without it, the company
 * itself is meant.
 */
interface CompanyCalls {
  sendCode: (channel: ContactChannel, value: string, placeKey?: string) => Promise<{ resendAfterSeconds: number }>;
  verify: (channel: ContactChannel, value: string, code: string, placeKey?: string) => Promise<unknown>;
  addPayout: (account: NewPayoutAccount, placeKey?: string) => Promise<unknown>;
  removePayout: (accountId: string) => Promise<unknown>;
}

/** What the card of an application hands to the form of a company. */
export interface CompanyForm extends FormHold, CompanyCalls {
  options: ApplicationFormOptions;
  setValues: ChangeValues;
  /** The contacts of the company itself, as they are stored. */
  contacts?: PartnerContacts | null;
}

/** The calls of a company for one of its places. */
export const callsFor = ({ sendCode, verify, addPayout }: CompanyCalls, placeKey: string) => ({
  sendCode: (channel: ContactChannel, value: string) => sendCode(channel, value, placeKey),
  verify: (channel: ContactChannel, value: string, code: string) => verify(channel, value, code, placeKey),
  addPayout: (account: NewPayoutAccount) => addPayout(account, placeKey),
});
