/*
 * Turns an offer into a screen name with matching parameters, or into null when its kind is not
 * handled or an id that the screen needs is missing or empty.
 */
import type { ConsumerRouteParams } from '../navigation/routes';
import type { DiscoveryOffer } from '../records/discovery/DiscoveryOffer';

/**
 * A union of pairs, one for each route, so that a route cannot be combined with the parameters of
 * another.
 */
type OfferRoute = {
  [Route in 'ProductDetail' | 'RestaurantMenu' | 'UsedListing' | 'AssetListing']: {
    route: Route;
    params: ConsumerRouteParams[Route];
  };
}['ProductDetail' | 'RestaurantMenu' | 'UsedListing' | 'AssetListing'];

/** The screen that an offer opens. An offer without one is never shown. */
export function homeOfferRoute(offer: DiscoveryOffer): OfferRoute | null {
  const { kind, productId, merchantProductId, presentation, storeRef, listingId } = offer;
  if (kind === 'GOODS' && productId && merchantProductId) {
    // Only these two presentations are passed on; for others the key is left out altogether.
    const own = presentation === 'HEALTH' || presentation === 'FARM' ? { presentation } : {};
    return { route: 'ProductDetail', params: { productId, merchantProductId, ...own } };
  }
  if (kind === 'MEAL' && storeRef && merchantProductId) {
    // For a meal, the merchant's product id serves as the id of the dish.
    const params = { storeRef, dishId: merchantProductId, dishName: offer.title, name: offer.meta };
    return { route: 'RestaurantMenu', params };
  }
  if (kind === 'USED' && listingId) return { route: 'UsedListing', params: { listingId } };
  if (kind === 'ASSET' && listingId) return { route: 'AssetListing', params: { listingId } };
  return null;
}
