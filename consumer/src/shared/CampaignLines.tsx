import { CampaignBadge, CampaignSavings, Stack } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { campaignFromOnePiece } from '../records/goods/merchantOffer';

type Label = ComponentProps<typeof CampaignBadge>['label'] & { min_quantity: number };

/** What a campaign takes off a single piece, and the campaign's name. */
export function CampaignLines({ label, testID }: { label?: Label | null; testID?: string }) {
  const campaign = campaignFromOnePiece(label);
  if (!campaign) return null;
  return (
    <Stack gap={1} testID={testID}>
      <CampaignSavings label={campaign} />
      <CampaignBadge label={campaign} />
    </Stack>
  );
}
