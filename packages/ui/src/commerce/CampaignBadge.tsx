import { Badge } from '../controls/cards/Badge';

/** Names the price campaign of an offer. */
export function CampaignBadge({ label, testID }: { label: CampaignLabel; testID?: string }) {
  return <Badge testID={testID}>{`Campaign: ${label.name}`}</Badge>;
}

type Amount = number | string | null;

/** A price campaign on an offer, as far as it is shown beside the price. */
export interface CampaignLabel {
  name: string;
  /** The price before the campaign. */
  reference_price?: Amount;
  savings?: Amount;
  discount_percent?: number | null;
}
