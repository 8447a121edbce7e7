import { queryOptions } from '@tanstack/react-query';
import { listReviewables } from '../../api/calls/orders';

/** Something that the customer received, and what they said about it. */
export interface Reviewable {
  order_line_id: string;
  merchant_product_id: string;
  name: string;
  /** `status` is "VISIBLE" once everybody can read it. */
  review: { rating: number; status: string } | null;
}

/** An offer of which several lines of the order speak is rated once for each. */
export const reviewableKey = (one: Reviewable) => `${one.order_line_id} ${one.merchant_product_id}`;

export const reviewablesQuery = (orderId: string) =>
  queryOptions({ queryKey: ['reviewables', orderId], queryFn: () => listReviewables(orderId) });
