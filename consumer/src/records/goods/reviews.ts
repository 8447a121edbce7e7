/** What customers who received a product say about it. */
export interface ProductReviewList {
  aggregate: { count: number; rating: number | null };
  reviews: ProductReview[] | null;
}

export interface ProductReview {
  review_id: string;
  rating: number;
  text?: string | null;
  merchant_response?: string | null;
}

/** Something that the customer received, and what they said about it. */
export interface Reviewable {
  order_line_id: string;
  merchant_product_id: string;
  name: string;
  /** The review is public once its `status` is "VISIBLE". */
  review: { rating: number; status: string } | null;
}
