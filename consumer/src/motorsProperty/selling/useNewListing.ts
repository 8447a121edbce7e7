import { errorMessage, useNetworkStatus } from '@marevo/ui';
import { harmless, isDefiniteRefusal, longRequestKey, useKeptAction } from '@marevo/ui/writes';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { createAssetListing, type NewAssetListing } from '../../api/calls/assetSelling';
import { accountKey, captureSessionGuard } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { useCustomerForm } from '../../shared/useCustomerForm';

/** What a seller declares. It ends with the screen: nobody is said to own the next thing without having been asked. */
interface Answers {
  kind?: string;
  isOwner?: boolean;
}

/** What is kept when the screen is left. */
interface Draft {
  /** The seller's words on who allowed them to sell. */
  statement: string;
  /** What was sent, until its outcome is known: the draft may exist already. */
  pending?: NewAssetListing;
  /** The draft that came of it, until its seller has been led there. */
  draftId?: string;
}

const NO_ANSWERS: Answers = {};
const NO_DRAFT: Draft = { statement: '' };

const useDraft = (vertical: AssetVertical) => useCustomerForm(`new listing ${vertical}`, NO_DRAFT);

/** Forgets a draft that its seller has opened in another way, so that the next listing is a new one. */
export function useOpenedDraft({ vertical, listing_id }: { vertical: AssetVertical; listing_id: string }): void {
  const { values, clear } = useDraft(vertical);
  const isLedHere = values.draftId === listing_id;
  useEffect(() => {
    if (isLedHere) clear();
  }, [isLedHere, clear]);
}

const NOT_CONFIRMED = 'Draft not confirmed. Retry this request or check your listings.';

/** What a seller says first, and the draft that comes of it. */
export function useNewListing(vertical: AssetVertical) {
  const { online } = useNetworkStatus();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsFocused();
  const queries = useQueryClient();
  const { busy, run } = useKeptAction(accountKey(`new listing ${vertical}`));
  const { values: draft, change: changeDraft, clear } = useDraft(vertical);
  const { statement, pending, draftId } = draft;
  const [chosen, setChosen] = useState<Answers>(statement ? { isOwner: false } : NO_ANSWERS);
  const answers = { ...(pending ? answersOf(pending) : chosen), statement };
  const [problem, setProblem] = useState<string>();

  // A seller who went elsewhere meanwhile is led to the draft on return.
  useEffect(() => {
    if (!draftId || !isInFront) return;
    navigation.replace('AssetSell', { vertical, listingId: draftId });
    clear();
  }, [draftId, isInFront, navigation, vertical, clear]);

  const listing = pending ?? listingOf(vertical, answers);

  const start = () => {
    if (typeof listing === 'string' || !online) return;
    const request = { request_key: longRequestKey(), ...listing };
    const isSameSession = captureSessionGuard();
    void run('start', async () => {
      setProblem(undefined);
      changeDraft({ pending: request });
      setChosen(NO_ANSWERS);
      try {
        const { listing_id } = await harmless(createAssetListing(request));
        changeDraft({ draftId: listing_id });
        if (isSameSession()) void queries.invalidateQueries({ queryKey: ['motor-selling-list'] });
      } catch (error) {
        if (isDefiniteRefusal(error)) {
          setChosen(answersOf(request));
          changeDraft({ pending: undefined });
        }
        if (isSameSession()) setProblem(errorMessage(error, NOT_CONFIRMED));
      }
    });
  };

  const isBusy = busy || draftId !== undefined;
  const isPending = pending !== undefined;
  return {
    ...answers,
    choose: (next: Answers) => setChosen((now) => ({ ...now, ...next })),
    explain: (text: string) => changeDraft({ statement: text }),
    /** Forgets the draft when the seller leaves, so that the next listing is a new one. */
    forget: clear,
    start,
    online,
    busy: isBusy,
    isPending,
    /** What the seller still has to answer. */
    missing: typeof listing === 'string' && listing,
    /** Also told to a seller who left meanwhile and has come back. */
    problem: problem ?? (isPending && !isBusy ? NOT_CONFIRMED : undefined),
    /** Whether something was typed, or was sent without a clear answer. */
    isUnsaved: !isBusy && (isPending || statement.trim() !== ''),
  };
}

export type NewListing = ReturnType<typeof useNewListing>;

const answersOf = (listing: NewAssetListing): Answers => ({
  kind: listing.asset_kind,
  isOwner: listing.relationship_to_owner === 'OWNER',
});

/** The listing, or a text that names what isn't answered yet. */
function listingOf(vertical: AssetVertical, { kind, isOwner, statement }: Answers & Pick<Draft, 'statement'>) {
  const authority = statement.trim();
  if (!kind) return 'Choose what you are selling.';
  if (isOwner === undefined) return 'Say whose it is.';
  if (!isOwner && !authority) return 'Say who allowed you to sell it.';
  const listing = { vertical, asset_kind: kind };
  return isOwner
    ? ({ ...listing, seller_type: 'PRIVATE_OWNER', relationship_to_owner: 'OWNER' } as const)
    : ({
        ...listing,
        seller_type: 'AUTHORISED_REPRESENTATIVE',
        relationship_to_owner: 'AUTHORISED_REPRESENTATIVE',
        authority_statement: authority,
      } as const);
}
