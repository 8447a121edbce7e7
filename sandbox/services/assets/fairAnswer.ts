import type { AssetOffer } from '../../records/assetOffer';
import type { World } from '../../server/World';
import { listingOf } from './listings';
import { allowedAnswers } from './offers';
import { otherSide } from './sides';

/** The least for which people sell, as a share of the asking price. */
const LEAST = 0.8;

/** The answer of somebody who wants to come to terms: yes to a fair price, and the asking price to any other. */
export function fairAnswer(world: World, offer: AssetOffer): { action: string; amount: string } {
  const asked = listingOf(world, offer).askingPrice ?? offer.amount;
  const share = Number(offer.amount) / Number(asked);
  const action = (offer.from === 'BUYER' ? share >= LEAST : share <= 1) ? 'ACCEPT' : 'COUNTER';
  const isAllowed = allowedAnswers(world, offer, otherSide(offer.from)).includes(action);
  return { action: isAllowed ? action : 'REJECT', amount: asked };
}
