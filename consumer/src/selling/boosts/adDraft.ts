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
  /** Only a boost has a duration. */
  durationDays?: number;
  /** The promotions that existed before this draft. */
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

/** Makes a promotion's draft and returns its id. After a lost answer, the next try finds it and makes no other. */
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
    // If no draft is found, another is made, which costs nothing.
    isDone: ({ campaignId }) => campaignId !== undefined,
  });
  // If there is no answer, the run has ended because the draft was found.
  return (answer ?? now)?.campaignId as string;
}

interface Submission {
  queries: QueryClient;
  submit: (campaignId: string) => Promise<AdCampaign>;
  /** Gets the draft before it is submitted, and may throw. */
  check?: (draft: AdCampaign) => void;
}

/**
 * Submits a draft and returns what it has become. If it is no longer a draft, it was submitted before or has ended, and
 * is only read.
 */
export async function submitAdDraft(campaignId: string, { queries, submit, check }: Submission): Promise<AdCampaign> {
  // The server may need a moment before it finds a draft that was made just now.
  const { answer: draft } = await readResult(queries, adQuery(campaignId));
  if (draft.state !== 'DRAFT') return draft;
  check?.(draft);
  const find = async () => {
    const now = await getAdBoost(campaignId);
    return now.state !== 'DRAFT' && now;
  };
  // If the server refuses with 409, an earlier try may have arrived meanwhile.
  const mayBeSubmitted = (error: unknown) => !isDefiniteRefusal(error, [409]);
  return submit(campaignId).catch((error) => arrivedAnyway(error, find, mayBeSubmitted));
}

/** Whether a promotion will not be shown, although it was submitted. */
export const isAdRefused = (state: string): boolean => ['CANCELLED', 'REJECTED', 'EXPIRED'].includes(state);
