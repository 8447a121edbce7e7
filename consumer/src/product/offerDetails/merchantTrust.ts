/*
 * Describes the read of a merchant's trust record, cached per merchant and not retried after a
 * failure.
 */
import { queryOptions } from '@tanstack/react-query';
import { getMerchantTrust } from '../../api/calls/merchants';

export const merchantTrustQuery = (merchantId: string) =>
  queryOptions({
    queryKey: ['merchant-trust', merchantId],
    queryFn: () => getMerchantTrust(merchantId),
    retry: false,
  });
