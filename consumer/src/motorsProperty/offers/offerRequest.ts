import { perOwner, requestKey } from '@marevo/ui/writes';
import { type ClientSession, currentSession } from '../../api/clientSession';
import type { AssetOffer } from '../../records/assets/AssetOffer';

/** An offer that was sent, and whose outcome may not be known. */
export interface OfferRequest {
  amount: string;
  /** Names the offer to the server, on every try. */
  id: string;
  /** The buyer's own offers at the time. */
  before: readonly string[];
}

const requests = perOwner((_: ClientSession, _listingId) => ({ last: undefined as OfferRequest | undefined }));

/** What the customer last offered on a listing. It outlives the screen: a retry must be known as one. */
export const offerRequestOf = (listingId: string) => requests(currentSession(), listingId);

type Offers = readonly AssetOffer[] | null | undefined;

const ownOffers = (offers: Offers) =>
  (offers ?? []).filter(({ role, from_party }) => role === 'BUYER' && from_party === 'BUYER');

/** Whether the offers show one that was sent. */
export const hasArrived = (offers: Offers, { amount, before }: OfferRequest): boolean =>
  ownOffers(offers).some((offer) => Number(offer.amount) === Number(amount) && !before.includes(offer.offer_id));

/** The request for a price: the last one for the same price, unless that has become an offer already. */
export function offerRequest(last: OfferRequest | undefined, amount: string, offers: Offers): OfferRequest {
  if (last?.amount === amount && !hasArrived(offers, last)) return last;
  return { amount, id: requestKey(), before: ownOffers(offers).map(({ offer_id }) => offer_id) };
}
