import { queryOptions } from '@tanstack/react-query';
import { listReviewables } from '../../api/calls/orders';
import type { Reviewable } from '../../records/goods/reviews';

/** If an offer stands in several lines of the order, it is rated once for each. */
export const reviewableKey = (one: Reviewable) => `${one.order_line_id} ${one.merchant_product_id}`;

export const reviewablesQuery = (orderId: string) =>
  queryOptions({ queryKey: ['reviewables', orderId], queryFn: () => listReviewables(orderId) });
