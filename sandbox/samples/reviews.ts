/*
 * Makes two reviews of the same rice offer: one with a text and an answer from the shop, the other
 * with a rating alone.
 */
import { type Review, review } from '../records/review';

/**
 * Shared by both reviews. The offer id is the product id, two hyphens and the shop, so the two ids
 * must name the same product.
 */
const rice = { productId: 'super-rice-5-kg', offerId: 'super-rice-5-kg--kasozi', customerId: 'somebody' };

/** What other customers have said before. */
export const sampleReviews = (): Review[] => [
  review({
    ...rice,
    rating: 5,
    text: 'Clean rice without stones, and the bag was full. My children ask for it every day now.',
    response: 'Thank you! We pack it fresh each Monday.',
  }),
  review({ ...rice, rating: 4 }),
];
