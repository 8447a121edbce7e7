/*
 * Pairs the reading of a product's reviews with a cache key for that product.
 */
import { queryOptions } from '@tanstack/react-query';
import { getProductReviews } from '../../api/calls/products';

export const productReviewsQuery = (productId: string) =>
  queryOptions({ queryKey: ['product-reviews', productId], queryFn: () => getProductReviews(productId) });
