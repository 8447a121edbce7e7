/*
 * Describes the reading of the customer's preferences for merchants, without retries after a
 * failure.
 */
import { queryOptions } from '@tanstack/react-query';
import { getMerchantPreferences } from '../../api/calls/merchants';

export const merchantPreferencesQuery = queryOptions({
  queryKey: ['merchant-preferences'],
  queryFn: getMerchantPreferences,
  retry: false,
});
