import { queryOptions } from '@tanstack/react-query';
import { getProductReviews } from '../../api/calls/products';

/** What customers who received a product say of it. */
export interface ProductReviewList {
  aggregate: { count: number; rating: number | null };
  reviews: ProductReview[];
}

export interface ProductReview {
  review_id: string;
  rating: number;
  text?: string | null;
  merchant_response?: string | null;
}

export const productReviewsQuery = (productId: string) =>
  queryOptions({ queryKey: ['product-reviews', productId], queryFn: () => getProductReviews(productId) });
