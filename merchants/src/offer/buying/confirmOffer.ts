import { SessionChangedError } from '@marevo/ui';
import { getOfferReview } from '../../api/calls/offers';
import { getAuthToken } from '../../api/clientSession';
import type { WholesaleOfferReview } from '../../records/WholesaleOffer';
import { sameOfferReview } from '../sameOfferReview';

/** What the buyer looked at before a write. */
export interface SeenOffer {
  /** Of the sign-in under which it was seen. */
  token: string;
  review: WholesaleOfferReview;
  /** Gets what the shop asks by now, when that differs. */
  onChanged: (fresh: WholesaleOfferReview) => void;
}

/** Ask it again after each wait: another member may have signed in. */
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
