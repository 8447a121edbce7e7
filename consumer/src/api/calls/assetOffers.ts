import { path, query } from '@marevo/ui/client';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetOffer, AssetOfferAction, AssetOfferContext, AssetOfferPage } from '../../records/assets/AssetOffer';
import { getLive, post } from '../call';

/** The viewer's offers, or those on one listing. */
export const getAssetOffers = (vertical: AssetVertical, { offset = 0, listingId }: OfferPage = {}) => {
  const list = vertical === 'PROPERTY' ? 'property-offers' : 'motor-offers';
  return getLive<AssetOfferPage>(`/consumer/assets/${list}${query({ offset, listingId })}`);
};

interface OfferPage {
  offset?: number;
  listingId?: string;
}

interface NewOffer {
  /** The price in digits, without commas. */
  amount: string;
  /** The same on each try, until the outcome is known. */
  requestId: string;
  /** The listing as the buyer saw it. The server refuses the offer if the price has changed since. */
  context: AssetOfferContext;
}

export const makeAssetOffer = async (listingId: string, { amount, requestId, context }: NewOffer) =>
  post(path`/consumer/assets/listings/${listingId}/offers`, {
    amount,
    confirm: true,
    request_id: requestId,
    expected_asking_price: context.askingPrice,
    expected_currency: context.currency,
  });

/** `amount` is the other price of a "COUNTER". */
export const answerAssetOffer = async (offer: AssetOffer, action: AssetOfferAction, amount?: string) =>
  post(path`/consumer/assets/offers/${offer.offer_id}/respond`, {
    action,
    confirm: true,
    expected_amount: String(offer.amount),
    expected_currency: offer.currency,
    ...(action === 'COUNTER' && { amount }),
  });
