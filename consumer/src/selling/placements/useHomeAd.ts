/*
 * Holds the form and a single stage, and lets the outcome of each request choose the next stage.
 * The usual path is editing, quoted, draft, submitted; a creation without a clear answer goes to
 * unconfirmed, which only a look at the campaigns can leave. All four requests pass through one
 * gate that runs them one at a time and turns errors into text. Editing the form drops the quote,
 * so a draft is made only from the advert that was priced.
 */
import { errorMessage } from '@marevo/ui';
import { harmless, isDefiniteRefusal, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useId, useState } from 'react';
import {
  createHomeAd,
  getHomeAdItems,
  getHomePlacements,
  listAdBoosts,
  quoteHomeAd,
  submitHomeAd,
} from '../../api/calls/advertising';
import { captureSessionGuard } from '../../api/clientSession';
import type { HomeAd, HomeQuote } from '../../records/selling/advertising';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { type AdDraft, findAdDraft, isAdRefused, makeAdDraft, submitAdDraft } from '../boosts/adDraft';
import { type HomeAdForm, homeAdOf, isFilledIn, newHomeAd } from './homeAdForm';

export interface HomeAdProps {
  vertical: string;
  /** The listing to advertise. If left out, the seller picks one of theirs. */
  listingId?: string;
}

/** How far an advert has come. */
type Stage =
  | { at: 'editing' }
  /** The price holds for this advert only. */
  | { at: 'quoted'; ad: HomeAd; quote: HomeQuote; draft: AdDraft }
  /** Nobody knows whether there is a draft. */
  | { at: 'unconfirmed'; draft: AdDraft; budgetText: string }
  | { at: 'draft'; campaignId: string; budgetText: string }
  | { at: 'submitted' }
  /** It has ended before it was submitted: another can be made. */
  | { at: 'ended' };

const EDITING: Stage = { at: 'editing' };

/** Books a place on Home in three steps: a price, a draft on its terms, and its submission. */
export function useHomeAd({ vertical, listingId }: HomeAdProps) {
  // Answers are never shared with another form.
  const scope = useId();
  const queries = useQueryClient();
  // Captured once, at mount, so later answers are checked against the session in which the form
  // was opened.
  const [isSameSession] = useState(captureSessionGuard);
  const [isOpen, setOpen] = useState(false);
  const [form, setForm] = useState(() => newHomeAd(listingId));
  const [stage, setStage] = useState(EDITING);
  const [failure, setFailure] = useState<string>();
  const { running, busy, run } = useOneAction();

  const placements = usePolledQuery({
    queryKey: ['home-ad-booking', vertical, scope, listingId ?? 'seller'],
    queryFn: () => getHomePlacements(vertical),
    isOpen,
    pollMs: () => false,
  });
  const placement = placements.data?.find(({ placementCode }) => placementCode === form.placementCode);
  const { search: q, cursor, placementCode: homePlacement } = form;
  const items = usePolledQuery({
    queryKey: ['home-ad-items', scope, vertical, homePlacement, q, cursor],
    queryFn: () => getHomeAdItems({ vertical, homePlacement, q, cursor }),
    isOpen: isOpen && !listingId && placement !== undefined,
    pollMs: () => false,
  });
  // A given listing needs no search. A picked one must be in the current answer, so a pick from
  // another page or search doesn't count.
  const hasItem = !!listingId || (items.isCurrent && !!items.data?.items?.some(({ id }) => id === form.itemId));
  const canAct = placements.isLive && !busy;
  // Locked while unconfirmed, which through isReady also blocks a new quote or a second draft
  // until the look-up has settled it.
  const canType = !busy && stage.at !== 'unconfirmed';
  const isReady = canAct && canType && placements.isCurrent && !!placement && hasItem && isFilledIn(form);

  // An action returns the next stage. If it throws, the stage stays as the action left it and the
  // error is shown. An answer that arrives after the session has changed is dropped here.
  const act = (name: string, action: () => Promise<Stage>) => {
    if (!canAct) return;
    void run(name, async () => {
      setFailure(undefined);
      try {
        const next = await action();
        if (isSameSession()) setStage(next);
      } catch (error) {
        if (!isSameSession()) return;
        setFailure(errorMessage(error, 'Advertising action not confirmed. Check existing campaigns before retrying.'));
      }
    });
  };

  const refresh = () => {
    for (const key of ['ads', 'boost']) void queries.invalidateQueries({ queryKey: [key] });
  };

  const askPrice = () => {
    if (!isReady) return;
    const ad = homeAdOf(form, placement, vertical);
    // The old quote goes before the new request starts, so it can't be accepted if that request
    // fails.
    setStage(EDITING);
    act('quote', async () => {
      const [quote, { campaigns }] = await harmless(Promise.all([quoteHomeAd(ad), listAdBoosts(vertical)]));
      if (!quote.homeTerms) throw new Error('Home advertising terms unavailable.');
      // The campaigns that exist before the draft is made are noted, so a later look can tell a
      // new one from an older one with the same name.
      const known = campaigns.map(({ campaignId }) => campaignId);
      return { at: 'quoted', ad, quote, draft: { vertical, name: ad.name, known } };
    });
  };

  const accept = () => {
    if (!isReady || stage.at !== 'quoted' || !stage.quote.homeTerms) return;
    const { ad, draft, quote } = stage;
    const { homeTerms, budgetText } = quote;
    act('create', async () => {
      try {
        const campaignId = await harmless(makeAdDraft(draft, ad, (wanted) => createHomeAd(wanted, homeTerms ?? {})));
        refresh();
        return { at: 'draft', campaignId, budgetText };
      } catch (error) {
        // After a clear refusal, the seller may change the advert. Otherwise there may be a draft.
        setStage(isDefiniteRefusal(error) ? EDITING : { at: 'unconfirmed', draft, budgetText });
        // Thrown on so that act shows the reason; the stage has been set already.
        throw error;
      }
    });
  };

  const lookForDraft = () => {
    if (stage.at !== 'unconfirmed') return;
    act('look', async () => {
      // If this throws, the stage stays unconfirmed and the seller can look again.
      const campaignId = await findAdDraft(stage.draft);
      refresh();
      return campaignId ? { at: 'draft', campaignId, budgetText: stage.budgetText } : EDITING;
    });
  };

  const submit = () => {
    if (stage.at !== 'draft') return;
    act('submit', async () => {
      try {
        const { state } = await harmless(submitAdDraft(stage.campaignId, { queries, submit: submitHomeAd }));
        return { at: isAdRefused(state) ? 'ended' : 'submitted' };
      } finally {
        // Refreshed after a failure too, since a submission without an answer may still have gone
        // through. The stage then stays at draft, so the same campaign can be submitted again.
        refresh();
      }
    });
  };

  return {
    isOpen,
    toggle: () => setOpen(!isOpen),
    isGiven: !!listingId,
    form,
    change: (fields: Partial<HomeAdForm>) => {
      if (!canType) return;
      // Merges into the form of this render, so fields that change together must be passed in one
      // call; of two calls in a row, the second would undo the first.
      setForm({ ...form, ...fields });
      setStage(EDITING);
    },
    placements,
    placement,
    items,
    stage,
    failure,
    running,
    busy,
    canAct,
    canType,
    isReady,
    askPrice,
    accept,
    lookForDraft,
    submit,
  };
}

export type HomeAdBookingView = ReturnType<typeof useHomeAd>;
