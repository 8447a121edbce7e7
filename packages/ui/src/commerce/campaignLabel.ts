type Amount = number | string | null;

/** A price campaign on an offer, as far as it is shown beside the price. */
export interface CampaignLabel {
  name: string;
  /** The price before the campaign. */
  reference_price?: Amount;
  savings?: Amount;
  discount_percent?: number | null;
}
