import { queryOptions } from '@tanstack/react-query';
import { getMerchantTrust } from '../../api/calls/merchants';

/** What speaks for a shop. */
export interface MerchantTrust {
  verification: { verified: boolean; label: string; meaning: string };
  rating: { count: number; average: number };
  completed_orders: number;
  selling_on_marevo_since?: string | null;
  /** No percentage: too few recent orders. */
  fulfilment: { orders_fulfilled_percent?: number | null; window_days: number };
  recent_reviews: readonly { review_id: string; rating: number; text?: string | null }[];
}

export const merchantTrustQuery = (merchantId: string) =>
  queryOptions({
    queryKey: ['merchant-trust', merchantId],
    queryFn: () => getMerchantTrust(merchantId),
    retry: false,
  });
