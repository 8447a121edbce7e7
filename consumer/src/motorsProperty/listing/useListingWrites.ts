import { useNetworkStatus } from '@marevo/ui';
import { type SentForm, useRecordWork, withoutRecord } from '@marevo/ui/writes';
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

/** The page of the visits, where the request leads, has just read them. */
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
      // The same question is known by its key.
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
      send: () => withoutRecord(requestAssetVisit(listingId, visit)).catch(readAfterConflict(queries, listingId)),
      read: () => getAssetVisits(vertical),
      // The page reads the listing again, which tells nothing of visits.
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
      send: () => withoutRecord(isSaved ? removeSavedAsset(listingId) : saveAsset(listingId)),
      read: refresh,
      isDone: ({ saved = false }) => saved !== isSaved,
      onDone: () => void queries.invalidateQueries({ queryKey: savedAssetsQuery(vertical).queryKey }),
    });

  const report = (what: Report, form: SentForm, close?: () => void) =>
    void work.write({
      name: 'report',
      sends: what,
      form,
      send: () => withoutRecord(reportAssetListing(listingId, what)),
      read: refresh,
      // Nothing that can be read tells of it.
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
    /** Whether this was sent last, and still stands. */
    isDone: (name: string) => work.isDone(name) && !(name === 'visit' && isVisitOver),
    isSaved,
    isOpen,
    /** The copy is as the server knew it a moment ago. It stays so while it is read again. */
    isLive,
    /** Nothing is on its way, and the copy is as the server knows it. */
    isCurrent,
    canBuy: isCurrent && isOpen,
    /** What was saved can be taken back also when it is no longer for sale. */
    canSave: isCurrent && (isOpen || isSaved),
    ask,
    requestVisit,
    toggleSaved,
    report,
    openVisits,
  };
}

export type ListingWrites = ReturnType<typeof useListingWrites>;

/** Whether this is the visit that was asked for, of the buyer and still ahead. */
const isRequest = (one: AssetAppointment, { kind, startsAt }: Visit, { title }: AssetListing) =>
  one.role === 'BUYER' &&
  one.kind === kind &&
  (one.state === 'REQUESTED' || one.state === 'CONFIRMED') &&
  Date.parse(one.starts_at) === Date.parse(startsAt) &&
  one.listing.title === title;
