import { arrivedAnyway, isDefiniteRefusal, isOutcomeOpen } from '@marevo/ui/writes';
import { getAdBoost, listAdBoosts } from '../../api/calls/advertising';
import type { AdCampaign } from '../../records/selling/advertising';

export interface AdDraft {
  vertical: string;
  name: string;
  /** The promotions that were there before; none where nobody knows. */
  known?: readonly string[];
}

/** Finds a draft whose creation got no answer: by its name, and by not having been there before. */
export async function findAdDraft({ vertical, name, known }: AdDraft): Promise<string | undefined> {
  if (!known) return undefined;
  const { campaigns } = await listAdBoosts(vertical);
  const isIt = (one: AdCampaign) => one.state === 'DRAFT' && one.name === name && !known.includes(one.campaignId);
  return campaigns.find(isIt)?.campaignId;
}

/** Makes the draft of a promotion, or finds the one that was made though its answer was lost. */
export const makeAdDraft = (draft: AdDraft, create: () => Promise<{ campaignId: string }>): Promise<string> =>
  create()
    .then(({ campaignId }) => campaignId)
    .catch((error) => arrivedAnyway(error, () => findAdDraft(draft), isOutcomeOpen));

interface Submission {
  submit: (campaignId: string) => Promise<AdCampaign>;
  /** Sees the draft first, and may throw. */
  check?: (draft: AdCampaign) => void;
}

/**
 * Submits a draft and answers what it has become. One that is a draft no longer was submitted before, or has ended: it is
 * only read.
 */
export async function submitAdDraft(campaignId: string, { submit, check }: Submission): Promise<AdCampaign> {
  const draft = await getAdBoost(campaignId);
  if (draft.state !== 'DRAFT') return draft;
  check?.(draft);
  const find = async () => {
    const now = await getAdBoost(campaignId);
    return now.state !== 'DRAFT' && now;
  };
  // Refused with 409, an earlier try may have arrived meanwhile.
  const mayBeSubmitted = (error: unknown) => !isDefiniteRefusal(error, [409]);
  return submit(campaignId).catch((error) => arrivedAnyway(error, find, mayBeSubmitted));
}

/** It will not be shown, whatever was submitted. */
export const isAdRefused = (state: string): boolean => ['CANCELLED', 'REJECTED', 'EXPIRED'].includes(state);
