import { errorMessage, useNetworkStatus } from '@marevo/ui';
import { harmless, isDefiniteRefusal, longRequestKey, useOneAction } from '@marevo/ui/writes';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { createAssetListing, type NewAssetListing } from '../../api/calls/assetSelling';
import { captureSessionGuard } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetVertical } from '../../records/assets/AssetListing';

interface Answers {
  kind?: string;
  isOwner?: boolean;
  /** Who allowed somebody else to sell. */
  statement: string;
}

/** What a seller says first, and the draft that comes of it. */
export function useNewListing(vertical: AssetVertical) {
  const { online } = useNetworkStatus();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsFocused();
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const [answers, setAnswers] = useState<Answers>({ statement: '' });
  /** What was sent, until its outcome is known: the draft may exist already. */
  const [pending, setPending] = useState<NewAssetListing>();
  const [problem, setProblem] = useState<string>();
  const [draftId, setDraftId] = useState<string>();

  // Whoever has gone elsewhere meanwhile comes to the draft on return.
  useEffect(() => {
    if (draftId && isInFront) navigation.replace('AssetSell', { vertical, listingId: draftId });
  }, [draftId, isInFront, navigation, vertical]);

  const complete = pending ?? listingOf(vertical, answers);

  const start = () => {
    if (!complete || !online) return;
    const request = { request_key: longRequestKey(), ...complete };
    const isSameSession = captureSessionGuard();
    void run('start', async () => {
      setProblem(undefined);
      setPending(request);
      try {
        const { listing_id } = await harmless(createAssetListing(request));
        if (!isSameSession()) return;
        void queries.invalidateQueries({ queryKey: ['motor-selling-list'] });
        setDraftId(listing_id);
      } catch (error) {
        if (!isSameSession()) return;
        if (isDefiniteRefusal(error)) setPending(undefined);
        setProblem(errorMessage(error, 'Draft not confirmed. Retry this request or check your listings.'));
      }
    });
  };

  return {
    ...answers,
    change: (change: Partial<Answers>) => setAnswers((now) => ({ ...now, ...change })),
    start,
    online,
    busy: busy || draftId !== undefined,
    isPending: pending !== undefined,
    canStart: online && !busy && complete !== undefined,
    problem,
    /** Typed, or on its way without an answer yet. */
    isUnsaved: draftId === undefined && (pending !== undefined || answers.statement.trim() !== ''),
  };
}

export type NewListing = ReturnType<typeof useNewListing>;

/** Undefined while something isn't answered. */
function listingOf(vertical: AssetVertical, { kind, isOwner, statement }: Answers) {
  const authority = statement.trim();
  if (!kind || isOwner === undefined || (!isOwner && !authority)) return undefined;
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
