import { Badge } from '../controls/cards/Badge';
import type { CampaignLabel } from './campaignLabel';

/** Names the price campaign of an offer. */
export function CampaignBadge({ label, testID }: { label: CampaignLabel; testID?: string }) {
  return <Badge testID={testID}>{`Campaign: ${label.name}`}</Badge>;
}
