/*
 * Makes the server calls for farm products and parses each reply against what was asked before a
 * caller gets it. A cart review about other lines, or with wrong sums, rejects the promise like a
 * failed call does.
 */
import { getLive, post } from '../api/call';
import { type FarmCartReview, parseFarmCartReview } from './cart/farmCartReview';
import type { FarmCartRequestLine } from './cart/farmCartState';
import type { FarmDetailScope } from './farmParams';
import { type FarmListingPreview, farmDetailPath, parseFarmDetail } from './product/farmListing';

export const getFarmListing = async (scope: FarmDetailScope): Promise<FarmListingPreview> =>
  parseFarmDetail(await getLive(farmDetailPath(scope)), scope);

/** Asks for stock and prices of a farm cart. Nothing is reserved. */
export const reviewFarmCart = async (lines: readonly FarmCartRequestLine[]): Promise<FarmCartReview> =>
  parseFarmCartReview(await post('/consumer/farm/preview/cart-review', { lines }), lines);
