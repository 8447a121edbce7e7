import { isOnline } from '@marevo/ui';
import { reportAdTap } from '../api/calls/advertising';
import type { RestaurantRecord } from '../records/restaurants/restaurantRecord';

/** Tells the platform of a tap on a restaurant that paid for its place. */
export function reportRestaurantTap(restaurant: RestaurantRecord): void {
  if (!restaurant.sponsored || !isOnline()) return;
  reportAdTap({
    campaignId: restaurant.ad_campaign_id,
    placementCode: restaurant.ad_placement_code,
    subjectType: restaurant.ad_subject_type,
    subjectId: restaurant.merchant_id,
  });
}
