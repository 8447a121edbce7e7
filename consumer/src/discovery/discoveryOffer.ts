import type { ConsumerRouteParams } from '../navigation/routes';

/** One offer of the recommendations and of a category's results. Any field may be absent. */
export interface DiscoveryOffer {
  id: string;
  kind: 'GOODS' | 'MEAL' | 'USED' | 'ASSET';
  productId?: string;
  /** The merchant's offer of a product, or a restaurant's dish. */
  merchantProductId?: string;
  presentation?: string;
  storeRef?: string;
  listingId?: string;
  categoryId?: string;
  assetKind?: string;
  title: string;
  meta?: string;
  photo?: string;
  /** None: "Price on request". */
  price?: number | null;
  /** The price before a reduction. */
  regularPrice?: number | null;
  /** The price is the lowest among several options. */
  fromPrice?: boolean;
  rating?: number | null;
  sponsored?: boolean;
  ad_campaign_id?: string;
  ad_placement_code?: string;
  ad_subject_type?: string;
  ad_subject_id?: string;
  /** What a report of a view or a tap names. */
  analyticsToken?: string;
}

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
    const own = presentation === 'HEALTH' || presentation === 'FARM' ? { presentation } : {};
    return { route: 'ProductDetail', params: { productId, merchantProductId, ...own } };
  }
  if (kind === 'MEAL' && storeRef && merchantProductId) {
    const params = { storeRef, dishId: merchantProductId, dishName: offer.title, name: offer.meta };
    return { route: 'RestaurantMenu', params };
  }
  if (kind === 'USED' && listingId) return { route: 'UsedListing', params: { listingId } };
  if (kind === 'ASSET' && listingId) return { route: 'AssetListing', params: { listingId } };
  return null;
}
