import { useNetworkStatus } from '@marevo/ui';
import { perOwner, requestKey, useRecordWork } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { contactAssetSeller } from '../../api/calls/assetLeads';
import { removeSavedAsset, reportAssetListing, saveAsset } from '../../api/calls/assets';
import { getAssetVisits, requestAssetVisit } from '../../api/calls/assetVisits';
import { type ClientSession, currentSession, sessionRevision } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import type { AssetListing } from '../../records/assets/AssetListing';
import { savedAssetsQuery } from '../assetQueries';
import { openToBuyers } from '../openToBuyers';
import type { ListingCopy } from './useLiveListing';

type Visit = Parameters<typeof requestAssetVisit>[1];
type Report = Parameters<typeof reportAssetListing>[1];

/** The last question to a seller. It outlives the page: the same text goes out under the same id until it has arrived. */
const questions = perOwner((_: ClientSession, _listingId) => ({
  last: undefined as { message: string; requestId: string } | undefined,
}));

/** What a buyer sends from the page of a listing: one thing at a time, and only on a current copy of it. */
export function useListingWrites({ data, live, checking, refresh }: ListingCopy) {
  const { listing, saved: isSaved = false } = data;
  const { listingId, vertical } = listing;
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  const work = useRecordWork(`asset-listing:${sessionRevision()}:${listingId}`);

  const openVisits = () => navigation.navigate('AssetWorkspace', { vertical, section: 'visits' });

  const ask = (text: string, onAsked: () => void) => {
    const held = questions(currentSession(), listingId);
    const message = text.trim();
    const question = held.last?.message === message ? held.last : { message, requestId: requestKey() };
    held.last = question;
    void work.write({
      name: 'question',
      send: async () => (await contactAssetSeller(listingId, question)) ?? {},
      read: refresh,
      isDone: () => false,
      isAsSeen: () => true,
      onDone: (answer) => {
        const leadId = answer?.leadId;
        if (!leadId) return;
        held.last = undefined;
        onAsked();
        if (isInFront()) navigation.navigate('AssetLead', { leadId });
      },
    });
  };

  const requestVisit = (visit: Visit, onRequested?: () => void) =>
    void work.write({
      name: 'visit',
      send: () => answered(requestAssetVisit(listingId, visit)),
      read: () => getAssetVisits(vertical),
      isDone: ({ appointments }) => (appointments ?? []).some((one) => isRequest(one, visit, listing)),
      isAsSeen: () => true,
      onDone: () => {
        void queries.invalidateQueries({ queryKey: ['asset-appts-live', vertical] });
        onRequested?.();
        if (isInFront()) openVisits();
      },
    });

  const toggleSaved = () =>
    void work.write({
      name: 'saved',
      send: () => answered(isSaved ? removeSavedAsset(listingId) : saveAsset(listingId)),
      read: refresh,
      isDone: ({ saved = false }) => saved !== isSaved,
      isAsSeen: () => true,
      onDone: () => void queries.invalidateQueries({ queryKey: savedAssetsQuery(vertical).queryKey }),
    });

  const report = (what: Report, onReported: () => void) =>
    void work.write({
      name: 'report',
      send: () => answered(reportAssetListing(listingId, what)),
      read: refresh,
      isDone: () => false,
      isAsSeen: () => true,
      onDone: onReported,
    });

  const isLive = online && live;
  const isCurrent = isLive && !checking && !work.busy;
  const isOpen = openToBuyers(listing.state);
  return {
    work,
    online,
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

/** The server answers some writes with nothing. */
const answered = async (write: Promise<unknown>) => (await write) ?? true;

/** Whether this is the visit that was asked for, of the buyer and still ahead. */
const isRequest = (one: AssetAppointment, { kind, startsAt }: Visit, { title }: AssetListing) =>
  one.role === 'BUYER' &&
  one.kind === kind &&
  (one.state === 'REQUESTED' || one.state === 'CONFIRMED') &&
  Date.parse(one.starts_at) === Date.parse(startsAt) &&
  one.listing.title === title;
