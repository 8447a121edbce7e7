import { useNetworkStatus } from '@marevo/ui';
import { type SentForm, useRecordWork } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { contactAssetSeller } from '../../api/calls/assetLeads';
import { removeSavedAsset, reportAssetListing, saveAsset } from '../../api/calls/assets';
import { getAssetVisits, requestAssetVisit } from '../../api/calls/assetVisits';
import { accountKey } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import type { AssetListing } from '../../records/assets/AssetListing';
import { readAfterConflict, savedAssetsQuery } from '../assetQueries';
import { openToBuyers } from '../openToBuyers';
import { isAskedFor } from '../visits/visitRules';
import type { ListingCopy } from './usePolledListing';

type Visit = Parameters<typeof requestAssetVisit>[1];
type Report = Parameters<typeof reportAssetListing>[1];

/** How long visits count as fresh. A request leads to the page of the visits, which has just read them. */
const VISITS_FRESH_MS = 30_000;

/** What a buyer sends from the page of a listing: one thing at a time, and only on a current copy of it. */
export function useListingWrites(copy: ListingCopy) {
  const { data, live, checking, refresh } = copy;
  const { listing, saved: isSaved = false } = data;
  const { listingId, vertical, title } = listing;
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  const work = useRecordWork(accountKey(`asset-listing ${listingId}`), copy);

  const visitsKey = ['asset-appts-live', vertical];
  // The visit that was asked for may be answered or cancelled on its own page.
  const { data: visits } = useQuery({
    queryKey: visitsKey,
    queryFn: () => getAssetVisits(vertical),
    enabled: useWhileShown(work.isDone('visit')),
    staleTime: VISITS_FRESH_MS,
    retry: false,
  });
  const isVisitOver = !!visits && !visits.appointments?.some(isAskedFor(title));

  const openVisits = () => navigation.navigate('AssetWorkspace', { vertical, section: 'visits', visitTo: title });

  const ask = (text: string, form: SentForm) => {
    const message = text.trim();
    void work.write({
      name: 'question',
      sends: message,
      form,
      send: ({ key }) => contactAssetSeller(listingId, { message, requestId: key }),
      read: refresh,
      // Sending again does no harm: the server knows the same question by its key.
      isDone: () => false,
      close: (answer) => {
        if (answer?.leadId && isInFront()) navigation.navigate('AssetLead', { leadId: answer.leadId });
      },
    });
  };

  const requestVisit = (visit: Visit, close?: () => void) =>
    void work.write({
      name: 'visit',
      sends: visit,
      send: () => requestAssetVisit(listingId, visit).catch(readAfterConflict(queries, listingId)),
      read: () => getAssetVisits(vertical),
      // The page may read the listing in place of the visits, and the listing tells nothing of them.
      isDone: (now) =>
        'listing' in now ? 'unknown' : !!now.appointments?.some((one) => isRequest(one, visit, listing)),
      isFinal: true,
      onDone: () => void queries.invalidateQueries({ queryKey: visitsKey }),
      close: () => {
        close?.();
        if (isInFront()) openVisits();
      },
    });

  const toggleSaved = () =>
    void work.write({
      name: 'saved',
      sends: isSaved ? 'REMOVE' : 'SAVE',
      send: () => (isSaved ? removeSavedAsset(listingId) : saveAsset(listingId)),
      read: refresh,
      isDone: ({ saved = false }) => saved !== isSaved,
      onDone: () => void queries.invalidateQueries({ queryKey: savedAssetsQuery(vertical).queryKey }),
    });

  const report = (what: Report, form: SentForm, close?: () => void) =>
    void work.write({
      name: 'report',
      sends: what,
      form,
      send: () => reportAssetListing(listingId, what),
      read: refresh,
      // Nothing that can be read tells of the report.
      isDone: () => 'unknown',
      isFinal: true,
      close,
    });

  const isLive = online && live;
  const isCurrent = isLive && !checking && !work.busy;
  const isOpen = openToBuyers(listing.state);
  return {
    listingId,
    work,
    online,
    /** Whether the write with this name was the last to succeed, and still holds. */
    isDone: (name: string) => work.isDone(name) && !(name === 'visit' && isVisitOver),
    isSaved,
    isOpen,
    /** Whether the copy is as the server knew the listing a moment ago. It stays so while the listing is read again. */
    isLive,
    /** Nothing is on its way, and the copy is as the server knows it. */
    isCurrent,
    canBuy: isCurrent && isOpen,
    /** A saved listing can be removed even if it is no longer for sale. */
    canSave: isCurrent && (isOpen || isSaved),
    ask,
    requestVisit,
    toggleSaved,
    report,
    openVisits,
  };
}

export type ListingWrites = ReturnType<typeof useListingWrites>;

/** Whether this is the visit that the buyer has asked for, and is still planned. */
const isRequest = (one: AssetAppointment, { kind, startsAt }: Visit, { title }: AssetListing) =>
  one.role === 'BUYER' &&
  one.kind === kind &&
  (one.state === 'REQUESTED' || one.state === 'CONFIRMED') &&
  Date.parse(one.starts_at) === Date.parse(startsAt) &&
  one.listing.title === title;
