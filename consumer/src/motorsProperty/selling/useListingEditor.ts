import { type RecordWrite, useRecordForm } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getSellerListing, saveListingAnswers } from '../../api/calls/assetSelling';
import { accountKey } from '../../api/clientSession';
import type { SellerAssetListing } from '../../records/assets/SellerAssetListing';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { positiveMotorPrice } from '../facts/motorPrice';
import { motorStageError, type SellerListingStage } from '../sellingWords/motorStages';
import {
  holdsChange,
  isEditStage,
  isProperty,
  isUnfinished,
  type ListingAnswers,
  photosOf,
  propertyChange,
  resumeStage,
  savedAnswers,
  sentAnswers,
  stageAfter,
  vehicleChange,
} from './listingAnswers';
import { papersKey } from './useListingPapers';

const CHANGED = 'This listing changed. Check your answers.';

const keyOf = (listingId: string) => ['motor-sell', listingId];

/** A listing of the customer, read each time that its page comes to the front. */
export const useSellerListing = (listingId: string) =>
  usePolledQuery({ queryKey: keyOf(listingId), queryFn: () => getSellerListing(listingId), isPaused: true });

/** What the user is told. */
interface Notice {
  tone: 'alert' | 'success';
  text: string;
  /** The photo or paper that it is about, or the button below which it stands. */
  place?: string;
  /** Changes with each notice: the same words again are news, too. */
  round: number;
}

type ListingWrite = RecordWrite<SellerAssetListing, unknown>;

/** Something to send, named after its button, or after the photo or paper. */
interface Step
  extends Pick<
    ListingWrite,
    'name' | 'sends' | 'form' | 'isDone' | 'isAsSeen' | 'isFinal' | 'isDecided' | 'onDone' | 'changedText'
  > {
  /** Sends it on the version that the seller saw, or on that of `now`, in which an earlier try has arrived. */
  send: (seen: { expected_version: number }, now?: SellerAssetListing) => Promise<unknown>;
  next?: SellerListingStage;
  /** Left out if the page shows the outcome anyway. */
  message?: string;
  /** The button below which the message stands. Left out, the message stands at the top of the page. */
  place?: string;
}

/** A photo that has not arrived. */
export interface UnsentPhoto {
  isPaper: boolean;
  /** The slot of a photo, or the category of a paper. */
  place: string;
  data: string;
  /** The photos that stood in its place when it was taken. */
  before: string[];
  /**
   * Only for a paper: how many of its kind Marevo had when it was taken, if that was known. It counts as sent once
   * there are more.
   */
  papers?: number;
  /** Whether it takes the place of the photo that stood there. */
  isChange: boolean;
  /** Whether Marevo has refused this photo. */
  isRefused?: boolean;
  /** How many other photos have arrived in its place since. */
  later: number;
}

const NO_STAGE: { stage?: SellerListingStage } = {};

const NO_PHOTOS: Partial<Record<string, UnsentPhoto>> = {};

/** Edits a listing stage by stage: one write at a time, each on the version that the seller has seen. */
export function useListingEditor(data: SellerAssetListing, list: ReturnType<typeof useSellerListing>) {
  const { listing_id: id, version, state, asset } = data.listing;
  const queries = useQueryClient();
  const isVehicle = !isProperty(data);
  const isGuided = isUnfinished(data);
  const isEditable = isGuided || state === 'ACTIVE' || state === 'UNCONFIRMED' || state === 'PENDING_REVIEW';
  const kind = asset?.asset_kind ?? '';

  const photoForm = useCustomerForm(`photos of ${id}`, NO_PHOTOS);
  const saved = savedAnswers(data);
  const form = useRecordForm(saved, version, [accountKey(`answers of ${id}`)], { keepsUnsent: true });
  const unsaved = sentAnswers(form.unsaved as ListingAnswers);
  const read = (field: string) => form.values[field] ?? '';
  const readSent = (field: string) => unsaved[field] ?? read(field);
  const isUnsaved = Object.entries(unsaved).some(
    ([field, answer]) => field !== 'negotiable' || answer !== saved.negotiable,
  );
  /** The stage in which the unsaved answers were typed. */
  const typedAt = useCustomerForm(`stage of ${id}`, NO_STAGE);
  const [stage, setStage] = useState<SellerListingStage>(() => {
    if (isUnsaved && typedAt.values.stage) return typedAt.values.stage;
    const [unsent] = Object.values(photoForm.values);
    if (unsent) return unsent.isPaper ? 'DOCUMENTS' : 'PHOTOS';
    return isGuided ? resumeStage(data) : 'STATUS';
  });
  /** Whether only papers were missing when the listing was opened: it may have been with Marevo already. */
  const [wasComplete] = useState(() => isGuided && resumeStage(data) === 'DOCUMENTS');
  /** What is unfolded: more questions, more photos or papers, and the buttons of one photo or paper. */
  const [unfolded, setUnfolded] = useState<{ questions?: boolean; places?: boolean; place?: string }>({
    questions: isUnsaved,
  });
  const [notice, setNotice] = useState<Notice>();
  const say = (news: Omit<Notice, 'round'>) => setNotice({ ...news, round: Date.now() });
  const explanation = useCustomerForm(`explanation of ${id}`, { text: '' });

  const work = useCustomerWrites({
    record: `own-listing ${id}`,
    query: {
      data,
      dataUpdatedAt: list.dataUpdatedAt,
      refetch: async () => {
        // The papers have a list of their own. It is read, too, if it is on screen.
        const papers = { queryKey: papersKey(id), exact: true, type: 'active' } as const;
        const [now] = await Promise.all([list.refetch(), queries.refetchQueries(papers, { throwOnError: true })]);
        return now;
      },
    },
    alsoChanges: [['motor-selling-list']],
    failureText: 'Action not confirmed. Refresh before retrying.',
  });

  /** The listing as it was read last: it may have changed while the seller took a photo, for example. */
  const newest = () => queries.getQueryData<SellerAssetListing>(keyOf(id)) ?? data;

  const run = async ({ send, next, message, place, changedText = CHANGED, ...step }: Step) => {
    const { version: seen } = newest().listing;
    setNotice(undefined);
    const isWritten = await work.write({
      isAsSeen: ({ listing }) => listing.version === seen,
      ...step,
      send: ({ now }) => send({ expected_version: now?.listing.version ?? seen }, now),
      changedText,
    });
    if (isWritten && next) {
      setStage(next);
      setUnfolded({});
    }
    if (isWritten && message) say({ tone: 'success', text: message, place });
    return isWritten;
  };

  const clearMessages = () => {
    setNotice(undefined);
    work.forgetOutcome();
  };

  const refuse = (text: string, place?: string) => {
    clearMessages();
    say({ tone: 'alert', text, place });
  };

  const goTo = (target: SellerListingStage) => {
    if (isUnsaved && target !== stage && isEditStage(data, stage)) {
      refuse('Save your changes before leaving these details.');
      return;
    }
    clearMessages();
    setStage(target);
    if (isVehicle) setUnfolded({});
  };

  const stageProblem = () => {
    if (isVehicle) return motorStageError(kind, stage, readSent);
    const isPriced = stage !== 'PRICE' || positiveMotorPrice(readSent('asking_price'));
    return isPriced ? undefined : 'Enter a positive whole-shilling asking price.';
  };

  const save = () => {
    const problem = stageProblem();
    if (problem) {
      refuse(problem);
      return;
    }
    const change = (isVehicle ? vehicleChange : propertyChange)({ stage, read: readSent, unsaved });
    void run({
      name: 'save',
      sends: change,
      form,
      send: (seen) => saveListingAnswers(id, { ...change, ...seen }),
      isDone: (now) => holdsChange(now, change),
      next: stageAfter(data, stage),
      message: 'Listing refreshed.',
    });
  };

  return {
    data,
    id,
    kind,
    photos: photosOf(data),
    isVehicle,
    noun: isVehicle ? ('vehicle' as const) : ('property' as const),
    isGuided,
    isEditable,
    wasComplete,
    stage,
    goTo,
    unfolded,
    unfold: (change: typeof unfolded) => setUnfolded((now) => ({ ...now, ...change })),
    /** Closes this photo or paper only: the seller may have gone on to another one, which stays open. */
    fold: (place: string) => setUnfolded((now) => (now.place === place ? { ...now, place: undefined } : now)),
    read,
    change: (answers: ListingAnswers) => {
      form.change(answers);
      typedAt.change({ stage });
    },
    discard: () => {
      form.clear();
      clearMessages();
    },
    unsaved,
    isUnsaved,
    /** Somebody else has changed the listing under the seller's hands. */
    isOutdated: isUnsaved && form.notice !== undefined,
    /** Empty while the server finds no differences: nobody would see what is sent. */
    explained: data.inconsistencies?.length ? explanation.values.text : '',
    explanation,
    photoForm,
    /** Drops what was not sent, when the seller leaves. */
    forget: () => {
      form.clear();
      photoForm.clear();
      explanation.clear();
    },
    notice,
    refuse,
    run,
    newest,
    save,
    /** Says which required answer is missing, or makes no sense. */
    stageProblem,
    work,
    online: list.online,
    canType: isEditable && !work.busy,
    /** What is on screen is the server's last word, and nothing is on its way. */
    canSend: list.online && !list.isError && !work.busy,
    refresh: async () => {
      clearMessages();
      const isRead = await list.readNow().then(
        () => true,
        () => false,
      );
      if (isRead) say({ tone: 'success', text: 'Listing refreshed.', place: 'refresh' });
    },
    isRefreshing: list.isFetching,
  };
}

export type ListingEditor = ReturnType<typeof useListingEditor>;
