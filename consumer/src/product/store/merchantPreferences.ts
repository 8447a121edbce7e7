import { queryOptions } from '@tanstack/react-query';
import { getMerchantPreferences } from '../../api/calls/merchants';

/** What a customer lets one shop know and send. */
export interface MerchantPreference {
  merchant_id: string;
  phone_shared: boolean;
  marketing_consent: boolean;
}

export const merchantPreferencesQuery = queryOptions({
  queryKey: ['merchant-preferences'],
  queryFn: getMerchantPreferences,
  retry: false,
});
