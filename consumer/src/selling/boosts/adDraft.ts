import { readResult } from '@marevo/ui/client';
import { arrivedAnyway, isDefiniteRefusal, perSignIn, WriteRunner } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { getAdBoost, listAdBoosts } from '../../api/calls/advertising';
import { accountKey } from '../../api/clientSession';
import type { AdCampaign } from '../../records/selling/advertising';
import { adQuery } from './boostQueries';

export interface AdDraft {
  vertical: string;
  name: string;
  /** Of a boost. */
  durationDays?: number;
  /** The promotions that were there before. */
  known: readonly string[];
}

/** Finds a draft whose creation got no answer: by its name, and by not having been there before. */
export async function findAdDraft({ vertical, name, durationDays, known }: AdDraft): Promise<string | undefined> {
  const { campaigns } = await listAdBoosts(vertical);
  const isIt = (one: AdCampaign) =>
    one.state === 'DRAFT' &&
    one.name === name &&
    (durationDays === undefined || one.durationDays === durationDays) &&
    !known.includes(one.campaignId);
  return campaigns.find(isIt)?.campaignId;
}

interface Making {
  runner: WriteRunner;
  /** The promotions before the first try without an answer. */
  known: readonly string[];
}

const makingOf = perSignIn((): Making => ({ runner: new WriteRunner(), known: [] }));

/** Makes the draft of a promotion and answers its id. One whose answer was lost is found by the next try, not made again. */
export async function makeAdDraft<Ad extends object>(
  draft: AdDraft,
  ad: Ad,
  create: (ad: Ad) => Promise<{ campaignId: string }>,
): Promise<string> {
  const making = makingOf(accountKey(`ad ${draft.vertical} ${draft.name}`));
  if (!making.runner.isUnclear()) making.known = draft.known;
  const { answer, now } = await making.runner.run({
    name: 'create',
    sends: ad,
    send: () => create(ad),
    read: async () => ({ campaignId: await findAdDraft({ ...draft, known: making.known }) }),
    // Another draft costs nothing.
    isDone: ({ campaignId }) => campaignId !== undefined,
  });
  // Without an answer, it has ended because it was found.
  return (answer ?? now)?.campaignId as string;
}

interface Submission {
  queries: QueryClient;
  submit: (campaignId: string) => Promise<AdCampaign>;
  /** Sees the draft first, and may throw. */
  check?: (draft: AdCampaign) => void;
}

/**
 * Submits a draft and answers what it has become. One that is a draft no longer was submitted before, or has ended: it is
 * only read.
 */
export async function submitAdDraft(campaignId: string, { queries, submit, check }: Submission): Promise<AdCampaign> {
  // One that was made just now may be found a moment later.
  const { answer: draft } = await readResult(queries, adQuery(campaignId));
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
