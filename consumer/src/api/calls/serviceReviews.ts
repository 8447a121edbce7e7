import { path } from '@marevo/ui/client';
import { get, patch, post, remove } from '../call';

/** What the customer has said of a shop or a delivery. */
export interface ServiceReview {
  review_id: string;
  /** "ACTIVE" or another value, which `status_text` explains. */
  status: string;
  /** 1 to 5. */
  rating: number;
  text?: string | null;
  status_text: string;
  can_edit: boolean;
  can_delete: boolean;
  delete_until: string;
  version: number;
}

export interface RatingSide {
  review?: ServiceReview | null;
  eligible: boolean;
  /** Why it can't be rated now. */
  reason?: string | null;
  /** The name of the shop or delivery that is rated. */
  subject_label?: string | null;
  window_ends_at?: string | null;
}

/** The shop and the delivery of one order line. */
export interface RatingPart {
  order_line_id: string;
  merchant_name: string;
  merchant: RatingSide;
  delivery: RatingSide;
}

export const getRatingEligibility = async (orderId: string) =>
  get<{ parts: RatingPart[] }>(path`/consumer/orders/${orderId}/rating-eligibility`);

interface NewServiceReview {
  reviewType: 'MERCHANT' | 'DELIVERY';
  orderId: string;
  orderLineId: string;
  rating: number;
  text?: string;
}

export const giveServiceReview = (review: NewServiceReview) => post('/consumer/service-reviews', review);

interface ServiceReviewChange {
  rating?: number;
  text?: string;
  /** The `version` that the customer saw. The server refuses if there is a newer one. */
  expectedVersion: number;
}

export const changeServiceReview = async (reviewId: string, change: ServiceReviewChange) =>
  patch(path`/consumer/service-reviews/${reviewId}`, change);

export const deleteServiceReview = async (reviewId: string) => remove(path`/consumer/service-reviews/${reviewId}`);
