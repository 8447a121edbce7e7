import type { AssetOffer } from '../../records/assetOffer';
import type { World } from '../../server/World';
import { listingOf } from './listings';
import { allowedAnswers } from './offers';
import { otherSide } from './sides';

/** Of the asking price: the least for which people sell. */
const LEAST = 0.8;

/** What somebody says to a price who wants to come to terms: to one that is too good, the asking price. */
export function fairAnswer(world: World, offer: AssetOffer): { action: string; amount: string } {
  const asked = listingOf(world, offer).askingPrice ?? offer.amount;
  const share = Number(offer.amount) / Number(asked);
  const action = (offer.from === 'BUYER' ? share >= LEAST : share <= 1) ? 'ACCEPT' : 'COUNTER';
  const isAllowed = allowedAnswers(world, offer, otherSide(offer.from)).includes(action);
  return { action: isAllowed ? action : 'REJECT', amount: asked };
}
