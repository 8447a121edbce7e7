import { reportAdTap } from '../api/calls/advertising';
import { reportHomeRecommendationEvent } from '../api/calls/recommendations';
import type { DiscoveryOffer } from '../records/discovery/DiscoveryOffer';

/** Tells the server that a customer took an interest in an offer. */
export function reportOfferTap(offer: DiscoveryOffer): void {
  reportHomeRecommendationEvent(offer, 'click');
  reportSponsoredTap(offer);
}

/** Only what a seller has paid for is counted. */
export function reportSponsoredTap(offer: DiscoveryOffer): void {
  if (!offer.sponsored) return;
  reportAdTap({
    campaignId: offer.ad_campaign_id,
    placementCode: offer.ad_placement_code,
    subjectType: offer.ad_subject_type,
    subjectId: offer.ad_subject_id,
  });
}
