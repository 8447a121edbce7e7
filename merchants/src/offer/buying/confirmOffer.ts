import { SessionChangedError } from '@marevo/ui';
import { getOfferReview } from '../../api/calls/offers';
import { getAuthToken } from '../../api/clientSession';
import type { WholesaleOfferReview } from '../../records/WholesaleOffer';
import { sameOfferReview } from '../sameOfferReview';

/** What the buyer looked at before a write. */
export interface SeenOffer {
  /** The sign-in under which the buyer saw the offer. */
  token: string;
  review: WholesaleOfferReview;
  /** Called with the shop's new terms if they have changed. */
  onChanged: (fresh: WholesaleOfferReview) => void;
}

/** Fails if another member has signed in. Call it again after each wait. */
export function requireSignIn({ token }: Pick<SeenOffer, 'token'>): void {
  if (getAuthToken() !== token) throw new SessionChangedError('Your sign-in changed. Open the product again.');
}

const packText = ({ product }: WholesaleOfferReview) => JSON.stringify(product.health_details ?? null);

/** Reads the offer again, and fails when the shop sells on other terms than those seen. */
export async function confirmOffer(seen: SeenOffer): Promise<void> {
  requireSignIn(seen);
  const { review, onChanged } = seen;
  const fresh = await getOfferReview(review.offer.wholesale_offer_id, review.quote.quantity);
  requireSignIn(seen);
  if (sameOfferReview(review, fresh) && packText(review) === packText(fresh)) return;
  onChanged(fresh);
  throw new Error('Price, packaging or stock changed. Check the goods and price again.');
}
