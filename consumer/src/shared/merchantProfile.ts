import { queryOptions } from '@tanstack/react-query';
import { getMerchantProfile } from '../api/calls/merchants';

export const merchantProfileQuery = (merchantId: string) =>
  queryOptions({
    queryKey: ['merchant-profile', merchantId],
    queryFn: () => getMerchantProfile(merchantId),
    retry: false,
  });
