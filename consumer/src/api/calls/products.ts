import { path } from '@marevo/ui/client';
import type { ProductDetailRecord } from '../../records/goods/productDetail';
import type { ProductReviewList } from '../../records/goods/reviews';
import { get, getLive, post } from '../call';

export const getProductDetail = async (productId: string) =>
  get<ProductDetailRecord>(path`/consumer/products/${productId}`);

/** For a product that goes into the cart without a look at its page: its price and stock as they are now. */
export const getProductDetailLive = async (productId: string) =>
  getLive<ProductDetailRecord>(path`/consumer/products/${productId}`);

export const getProductReviews = async (productId: string) =>
  get<ProductReviewList>(path`/consumer/products/${productId}/reviews`);

interface NewReview {
  orderLineId: string;
  merchantProductId: string;
  /** 1 to 5 stars. */
  rating: number;
  text?: string;
}

export const submitReview = (review: NewReview) => post('/consumer/reviews', review);

export const reportReview = async (reviewId: string, reason: string) =>
  post(path`/consumer/reviews/${reviewId}/report`, { reason });
