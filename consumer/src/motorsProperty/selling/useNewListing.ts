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

interface Answers {
  kind?: string;
  isOwner?: boolean;
  /** Who allowed somebody else to sell. */
  statement: string;
  /** What was sent, until its outcome is known: the draft may exist already. */
  pending?: NewAssetListing;
}

const NO_ANSWERS: Answers = { statement: '' };

/** What a seller says first, and the draft that comes of it. */
export function useNewListing(vertical: AssetVertical) {
  const { online } = useNetworkStatus();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsFocused();
  const queries = useQueryClient();
  const name = `new listing ${vertical}`;
  const { busy, run } = useKeptAction(accountKey(name));
  const { values: answers, change, clear } = useCustomerForm(name, NO_ANSWERS);
  const { pending } = answers;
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
      change({ pending: request });
      try {
        const { listing_id } = await harmless(createAssetListing(request));
        clear();
        if (!isSameSession()) return;
        void queries.invalidateQueries({ queryKey: ['motor-selling-list'] });
        setDraftId(listing_id);
      } catch (error) {
        if (isDefiniteRefusal(error)) change({ pending: undefined });
        if (!isSameSession()) return;
        setProblem(errorMessage(error, 'Draft not confirmed. Retry this request or check your listings.'));
      }
    });
  };

  return {
    ...answers,
    change,
    /** What was sent stays: it must go out again unchanged. */
    forget: () => {
      if (!pending) clear();
    },
    start,
    online,
    busy: busy || draftId !== undefined,
    isPending: pending !== undefined,
    canStart: online && !busy && complete !== undefined,
    problem,
    /** Typed, or on its way without an answer yet. */
    isUnsaved: !busy && draftId === undefined && (pending !== undefined || answers.statement.trim() !== ''),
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
