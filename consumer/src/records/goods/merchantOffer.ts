import type { CampaignLabel } from '@marevo/ui';
import type { ProductVideoRecord } from './productVideo';

/** A price campaign on an offer. */
export interface OfferCampaign extends CampaignLabel {
  campaign_price: string;
  /** The smallest quantity that gets the campaign price. */
  min_quantity: number;
  conditions?: readonly string[] | null;
}

/** One shop's offer of a product. */
export interface MerchantOffer {
  merchant_product_id: string;
  merchant_id: string;
  business_name: string;
  merchant_city?: string | null;
  price: string;
  /** "AVAILABLE", "UNAVAILABLE" or "UNCONFIRMED". */
  availability_status: string;
  sponsored?: boolean;
  paid_placement_id?: string | null;
  campaign_label?: OfferCampaign | null;
  videos?: ProductVideoRecord[] | null;
  video?: ProductVideoRecord | null;
}

/**
 * Returns the campaign only if a single piece gets its price. Otherwise its savings must not stand beside the price of
 * one.
 */
export const campaignFromOnePiece = <Campaign extends { min_quantity: number }>(campaign?: Campaign | null) =>
  campaign && campaign.min_quantity <= 1 ? campaign : undefined;

/** What each piece costs if so many are bought. */
export const effectivePrice = (
  { price, campaign_label: campaign }: Pick<MerchantOffer, 'price' | 'campaign_label'>,
  pieces = 1,
): string => (campaign && campaign.min_quantity <= pieces ? campaign.campaign_price : price);
