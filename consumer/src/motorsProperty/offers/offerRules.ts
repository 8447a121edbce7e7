import { lookUp } from '@marevo/ui';
import type { AssetOffer, AssetOfferAction } from '../../records/assets/AssetOffer';
import { factNumber } from '../facts/motorFact';
import { openToBuyers } from '../openToBuyers';

export const OFFER_ACTION_LABEL: Record<AssetOfferAction, string> = {
  ACCEPT: 'Agree to price',
  COUNTER: 'Suggest another price',
  REJECT: 'Decline',
  WITHDRAW: 'Withdraw my offer',
};

const STATUS = {
  ACCEPTED: 'Price agreed',
  REJECTED: 'Not accepted',
  COUNTERED: 'New price proposed',
  WITHDRAWN: 'Withdrawn',
  EXPIRED: 'Expired',
};

const isOwn = ({ role, from_party }: AssetOffer) => role === from_party;

/** Waits for an answer, or has led to a deal that still runs. */
export const isCurrent = ({ state, deal_open }: AssetOffer) =>
  state === 'SUBMITTED' || (state === 'ACCEPTED' && !!deal_open);

/** The offer to tell of first: an agreed price, then one that the viewer has to answer, then one that waits. */
export function firstOffer(offers: readonly AssetOffer[]): AssetOffer | undefined {
  const current = offers.filter(isCurrent);
  return current.find(({ state }) => state === 'ACCEPTED') ?? current.find((offer) => !isOwn(offer)) ?? current[0];
}

export function motorOfferStatus(offer: AssetOffer): string {
  if (offer.state === 'SUBMITTED') return isOwn(offer) ? 'Waiting for a reply' : 'Your reply is needed';
  return lookUp(STATUS, offer.state) ?? 'Check status';
}

/** The status that a card shows: an agreed price may have led to a deal that is over by now. */
export const shownOfferStatus = (offer: AssetOffer): string =>
  offer.state === 'ACCEPTED' && !offer.deal_open ? 'Previous deal — see record' : motorOfferStatus(offer);

/** What the viewer may answer to an offer, in the order of the buttons. */
export function motorOfferActions(offer: AssetOffer): AssetOfferAction[] {
  const { state, listing, terms_hidden, listing_locked } = offer;
  if (state !== 'SUBMITTED') return [];
  if (isOwn(offer)) return ['WITHDRAW'];
  if (!openToBuyers(listing.state) || terms_hidden || listing_locked) return ['REJECT'];
  return listing.negotiable ? ['ACCEPT', 'COUNTER', 'REJECT'] : ['ACCEPT', 'REJECT'];
}

/** The answers that a card offers: without "Agree" if the price is fixed and the offer is another one. */
export function shownOfferActions(offer: AssetOffer): AssetOfferAction[] {
  const { listing, amount } = offer;
  const asked = factNumber(listing.asking_price);
  const isAgreeable = listing.negotiable || (asked !== undefined && asked === Number(amount));
  return motorOfferActions(offer).filter((action) => action !== 'ACCEPT' || isAgreeable);
}
