import { queryOptions } from '@tanstack/react-query';
import { getMerchantProfile } from '../api/calls/merchants';

/** A shop, as it presents itself. */
export interface MerchantProfile {
  merchant_id: string;
  business_name: string;
  /** Pictures: an address, or a path of the platform API. */
  banner_url?: string | null;
  logo_url?: string | null;
  ward_name?: string | null;
  rating?: number | null;
  review_count?: number | null;
  business_description?: string | null;
  return_policy?: string | null;
}

export const merchantProfileQuery = (merchantId: string) =>
  queryOptions({
    queryKey: ['merchant-profile', merchantId],
    queryFn: () => getMerchantProfile(merchantId),
    retry: false,
  });
