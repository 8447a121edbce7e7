import { sellerProfilesIn } from '../../records/sellerProfile';
import type { Shopper } from '../../records/shopper';
import type { Call, Route, SignedIn, SignedInRoutes } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { customerRoutes } from '../shopping/customerRoutes';

export const FEE_PERCENT = 5;

export const TERMS = {
  terms_version_id: 'selling-terms-3',
  title: 'Terms for selling your own things',
  content: [
    'Sell only what is yours, and show it as it is. Listing is free.',
    `When the buyer has collected your item, Marevo keeps ${FEE_PERCENT}% of its price.`,
    'Hand over a sold item within two days. The buyer may return it within 14 days, also without a reason; then you owe the sale fee.',
    'Keep payment and messages inside Marevo.',
  ].join('\n\n'),
};

type Work = (call: Call, seller: Shopper, who: SignedIn) => unknown;

/** Paths for customers who have accepted the terms for selling. */
export function sellerRoutes(routes: Record<Route, Work>): SignedInRoutes {
  const afterTerms =
    (work: Work): Work =>
    (call, seller, who) => {
      if (sellerProfilesIn(call.world).has(seller.customerId)) return work(call, seller, who);
      throw new Refusal(403, 'Accept the selling terms first.');
    };
  return customerRoutes(Object.fromEntries(Object.entries(routes).map(([route, work]) => [route, afterTerms(work)])));
}
