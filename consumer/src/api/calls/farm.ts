/*
 * Fetches farm goods and cart reviews, and hands each raw answer to a parser together with what
 * was asked for. Callers therefore get a parsed value or a rejected promise, not the server's bare
 * answer.
 */
import type { FarmCartRequestLine } from '../../catalogue/farm/cart/farmCart';
import { type FarmCartReview, parseFarmCartReview } from '../../catalogue/farm/cart/farmCartReview';
import type { FarmDetailScope } from '../../catalogue/farm/farmParams';
import { type FarmListingPreview, farmDetailPath, parseFarmDetail } from '../../catalogue/farm/product/farmListing';
import { getLive, post } from '../call';

/**
 * The same `scope` builds the address and goes to the parser, so keep both uses in step.
 */
export const getFarmListing = async (scope: FarmDetailScope): Promise<FarmListingPreview> =>
  parseFarmDetail(await getLive(farmDetailPath(scope)), scope);

/** Asks for stock and prices of a farm cart. Nothing is reserved. */
export const reviewFarmCart = async (lines: readonly FarmCartRequestLine[]): Promise<FarmCartReview> =>
  parseFarmCartReview(await post('/consumer/farm/preview/cart-review', { lines }), lines);
