import { useQuery } from '@tanstack/react-query';
import { type Dispute, listDisputes } from '../../api/calls/disputes';
import { getMerchantNotices, getOrderWarranty } from '../../api/calls/orderTrust';
import { getRefundDecisions } from '../../api/calls/refunds';
import { getRatingEligibility, type RatingPart } from '../../api/calls/serviceReviews';
import { useWriteThenRead } from '../../shared/useWriteThenRead';

/** The part of an order that comes from one shop. */
export interface TrustLine {
  order_line_id: string;
  merchant_name?: string | null;
}

/** What the last read says; a part that could not be read is missing. */
interface TrustNews {
  disputes?: readonly Dispute[];
  parts?: readonly RatingPart[];
}

export type TrustWrites = ReturnType<typeof useWriteThenRead<TrustNews>>;

/** The reads of the section, and its writes: one at a time, and each is followed by what it may have changed. */
export function useOrderTrust(orderId: string) {
  const notices = useTrustQuery('merchant-notices', orderId, getMerchantNotices);
  const refunds = useTrustQuery('refund-decisions', orderId, getRefundDecisions);
  const warranty = useTrustQuery('order-warranty', orderId, getOrderWarranty);
  const disputes = useTrustQuery('disputes', orderId, listDisputes);
  const ratings = useTrustQuery('rating-eligibility', orderId, getRatingEligibility);

  const readAgain = async () => {
    const [cases, parts] = await Promise.all([disputes.refetch(), ratings.refetch(), refunds.refetch()]);
    return { data: { disputes: fresh(cases)?.disputes, parts: fresh(parts)?.parts } };
  };
  const writes = useWriteThenRead<TrustNews>(readAgain, undefined, `trust ${orderId}`);

  return {
    notices: notices.data?.notices ?? [],
    refunds: refunds.data?.refunds ?? [],
    warranty: warranty.data,
    disputes: disputes.data?.disputes ?? [],
    ratings: ratings.data?.parts ?? [],
    writes,
  };
}

const useTrustQuery = <Answer>(name: string, orderId: string, read: (orderId: string) => Promise<Answer>) =>
  useQuery({ queryKey: [name, orderId], queryFn: () => read(orderId), retry: false });

/** After a failed read the last answer is still there, but says nothing of a write. */
const fresh = <Data>({ data, isError }: { data: Data | undefined; isError: boolean }) => (isError ? undefined : data);
