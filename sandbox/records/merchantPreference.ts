import { stateOf } from '../server/World';

/** What a customer lets a shop know and send, in the form in which clients read it. */
export interface MerchantPreference {
  merchant_id: string;
  phone_shared: boolean;
  marketing_consent: boolean;
}

/** By customer. */
export const merchantPreferencesIn = stateOf(() => new Map<string, MerchantPreference[]>());
