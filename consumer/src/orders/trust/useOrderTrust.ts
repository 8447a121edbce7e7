import { useQuery } from '@tanstack/react-query';
import { getOrderWarranty } from '../../api/calls/orderTrust';
import { getRatingEligibility } from '../../api/calls/serviceReviews';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { isUndecided, refundDecisionsQuery } from '../lines/requestedCancellations';
import { wasPaid } from '../lines/wasPaid';
import { disputesQuery } from './disputesQuery';

/** The part of an order that comes from one shop. */
export interface TrustLine {
  order_line_id: string;
  merchant_name?: string | null;
  line_subtotal?: string;
  /** Its customer has yet to get it. */
  isToCome?: boolean;
}

const failureText = 'That did not work. Try again.';

/** What the section shows of an order. */
export function useOrderTrust(orderId: string) {
  const refunds = useQuery(refundDecisionsQuery(orderId));
  const warranty = useTrustQuery('order-warranty', orderId, getOrderWarranty);
  // Not read here: the page of the order reads it. While the order is unknown, no refund is left out.
  const { data: order } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const isPaid = !order || wasPaid(order);
  return {
    // Cancelling an unpaid part opens a refund, too, which is left out until Marevo has decided on it.
    refunds: refunds.data?.refunds?.filter((one) => isPaid || !isUndecided(one)) ?? [],
    warranty: warranty.data,
  };
}

/** The disputes of an order, and what opens and answers them. */
export function useDisputes(orderId: string) {
  const query = useQuery(disputesQuery(orderId));
  const alsoChanges = [
    ['refund-decisions', orderId],
    ['rating-eligibility', orderId],
  ];
  const writes = useCustomerWrites({ record: `disputes ${orderId}`, query, alsoChanges, failureText });
  return { query, disputes: query.data?.disputes, writes };
}

export type DisputesState = ReturnType<typeof useDisputes>;

/** How the customer rates the shops and deliveries of an order. */
export function useRatings(orderId: string) {
  const query = useTrustQuery('rating-eligibility', orderId, getRatingEligibility);
  const alsoChanges = [
    ['refund-decisions', orderId],
    ['disputes', orderId],
  ];
  const writes = useCustomerWrites({ record: `ratings ${orderId}`, query, alsoChanges, failureText });
  return { parts: query.data?.parts ?? [], writes };
}

export type RatingWrites = ReturnType<typeof useRatings>['writes'];

const useTrustQuery = <Answer>(name: string, orderId: string, read: (orderId: string) => Promise<Answer>) =>
  useQuery({ queryKey: [name, orderId], queryFn: () => read(orderId), retry: false });
