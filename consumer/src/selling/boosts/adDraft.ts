import { arrivedAnyway, isDefiniteRefusal, isOutcomeOpen } from '@marevo/ui/writes';
import { getAdBoost, listAdBoosts, submitAdBoost } from '../../api/calls/advertising';
import type { AdCampaign } from '../../records/selling/advertising';

interface NewDraft {
  vertical: string;
  name: string;
  /** The promotions that were there before; none where nobody knows. */
  known?: readonly string[];
  create: () => Promise<{ campaignId: string }>;
}

/** Makes the draft of a promotion. After a lost answer it is known by its name, and by not having been there before. */
export async function makeAdDraft({ vertical, name, known, create }: NewDraft): Promise<string> {
  const isNew = (one: AdCampaign) => one.state === 'DRAFT' && one.name === name && !known?.includes(one.campaignId);
  const find = async () => known && (await listAdBoosts(vertical)).campaigns.find(isNew);
  const { campaignId } = await create().catch((error) => arrivedAnyway(error, find, isOutcomeOpen));
  return campaignId;
}

/**
 * Submits a draft and answers what it has become. One that is a draft no longer was submitted before, or has ended: it is
 * only read. `check` sees the draft first, and may throw.
 */
export async function submitAdDraft(campaignId: string, check?: (draft: AdCampaign) => void): Promise<AdCampaign> {
  const find = async () => {
    const now = await getAdBoost(campaignId);
    return now.state !== 'DRAFT' && now;
  };
  const draft = await getAdBoost(campaignId);
  if (draft.state !== 'DRAFT') return draft;
  check?.(draft);
  // Refused with 409, an earlier try may have arrived meanwhile.
  const mayBeSubmitted = (error: unknown) => !isDefiniteRefusal(error, [409]);
  return submitAdBoost(campaignId).catch((error) => arrivedAnyway(error, find, mayBeSubmitted));
}

/** It will not be shown, whatever was submitted. */
export const isAdRefused = (state: string): boolean => ['CANCELLED', 'REJECTED', 'EXPIRED'].includes(state);
