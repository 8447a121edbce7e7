import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import type { ListingChanges } from '../../api/calls/ownListings';
import { isAssistedCommerce } from '../../api/clientSession';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import { dropPhoto, keepPhoto } from '../../shared/keptPhoto';
import { takeHandedPhoto } from '../aiChat/handedPhoto';
import { POLL_MS } from '../hub/useHubPages';
import { personalPartsLeaf, personalPartsTree } from '../pickers/sellingTree';
import { isAwaited, isEditable } from '../save/listingStates';
import { useListingWork } from '../save/useListingWork';
import { completeSteps, missingDetails } from './listingChecks';
import { isUnsaved, listingForm, newListingForm } from './listingForm';
import { firstOpenStep, stageOf, stepCount } from './listingSteps';
import { listingValues } from './listingValues';
import { categoryQuestionsQuery, ownListingQuery, sellingCategoriesQuery, sellingMarketQuery } from './sellingQueries';
import { useKeptListing } from './useKeptListing';

export interface SellListingFormProps {
  /** The id of a listing that exists. */
  initialId?: string;
  /** Only a spare part can be listed. */
  partsEntry: boolean;
  /**
   * Opens a draft at the first step that still lacks something, or at the last one. What only the phone has of a new item
   * opens where it was left.
   */
  isFinishing?: boolean;
}

/** All that the steps of a listing show and change. */
export function useListingForm({ initialId, partsEntry, isFinishing: isContinued = false }: SellListingFormProps) {
  const isToFinish = isContinued && initialId !== undefined;
  const [form, dispatch] = useReducer(listingForm, initialId, newListingForm);
  const kept = useKeptListing({ initialId, partsEntry, isGoingOn: isContinued && !isToFinish, form, dispatch });
  const work = useListingWork();
  const { online, busy } = work;
  const [isPhotoComing, setPhotoComing] = useState(false);

  const isInFront = useIsFocused();
  const own = useQuery({
    ...ownListingQuery(form.listingId),
    refetchInterval: ({ state: { data } }) => isInFront && data !== undefined && isAwaited(data) && POLL_MS,
  });
  const listing = own.data;
  /** Anything but a draft has been finished before, and opens at its start. */
  const isFinishing = isToFinish && listing?.state === 'DRAFT';

  // Removes "Item submitted. Check its status." once Marevo has checked the item.
  const { outcome, forgetOutcome } = work;
  const saidWaiting = listing && isAwaited(listing) ? outcome : undefined;
  const lastSaid = useRef(saidWaiting);
  useEffect(() => {
    if (!saidWaiting && lastSaid.current === outcome) forgetOutcome();
    lastSaid.current = saidWaiting;
  });

  const categories = useQuery(sellingCategoriesQuery);
  const market = useQuery({ ...sellingMarketQuery, enabled: !partsEntry && online });
  const choices = categories.data;
  const partsTree = personalPartsTree(choices?.tree ?? []);

  const isPartCategory = (id: string) => isMotorPartsCategoryId(id) || personalPartsLeaf(partsTree, id) !== undefined;
  const wasPart = initialId !== undefined && isPartCategory(listing?.category_id ?? '');
  const isPart = partsEntry || wasPart || form.isPartChosen;
  const categoryId = form.changes.categoryId ?? listing?.category_id ?? '';
  const hasPartWords = isPart || isPartCategory(categoryId);
  const values = listingValues(form.changes, listing, hasPartWords);
  const part = personalPartsLeaf(partsTree, categoryId);

  const questions = useQuery(categoryQuestionsQuery(categoryId));
  /** The questions of the chosen category, once they are read. */
  const asked = questions.data?.category_id === categoryId ? questions.data.questions : undefined;
  const hasMarketCategory = () =>
    categoryId === listing?.category_id || personalPartsLeaf(market.data ?? [], categoryId) !== undefined;
  // Categories that were read before count, even if the next read fails: the server refuses one that is gone.
  const isCategoryValid = isPart ? part !== undefined : categoryId !== '' && hasMarketCategory();

  const stage = stageOf(form.step, isPart);
  const photoCount = (listing?.photos?.length ?? 0) + form.photos.length;
  const isCategoryBegun = form.changes.categoryId !== undefined;
  const facts = { values, photoCount, choices, isCategoryBegun, isCategoryValid, questions: asked };
  const complete = completeSteps(facts);

  /** The step from which Back leaves the form. Undefined until it is known which step "Finish selling" opens. */
  const [openedAt, setOpenedAt] = useState(isToFinish ? undefined : 1);
  const isRead = listing && !kept.isLooking && !kept.found && !categories.isLoading && !questions.isLoading;
  if (!openedAt && listing && !isFinishing) {
    setOpenedAt(1);
  } else if (!openedAt && isRead) {
    // The first step says that photos are gone from the phone, until another one is opened.
    const step = form.hasLostPhotos ? 1 : firstOpenStep(complete, isPart);
    if (step !== form.step) dispatch({ type: 'stepped', to: step });
    setOpenedAt(step);
  } else if (openedAt && openedAt > 1 && form.step === 1) {
    // From here on, the seller goes through all steps again, and so does Back.
    setOpenedAt(1);
  }

  // The photo that the customer has just shown in the guided conversation is the first one.
  const takePhoto = useEffectEvent(async () => {
    const photo = initialId ? undefined : takeHandedPhoto();
    if (!photo) return;
    const kept = await keepPhoto(photo);
    if (work.isWanted()) dispatch({ type: 'photoAdded', photo: kept });
    else dropPhoto(kept);
  });
  useEffect(() => void takePhoto().catch(() => undefined), []);

  return {
    form,
    dispatch,
    work,
    kept,
    assisted: isAssistedCommerce(),
    partsEntry,

    own,
    listing,
    categories,
    choices,
    market,
    partsTree,
    part,
    questions,
    asked: asked ?? [],

    values,
    /** The steps are those of a spare part. */
    isPart,
    /** The seller can't go back to other things. */
    isPartForGood: partsEntry || wasPart,
    hasPartWords,

    stage,
    steps: stepCount(isPart),
    isFinishing,
    openedAt,
    complete,
    missing: missingDetails(facts),
    photoCount,
    isUnsaved: isUnsaved(form),
    /** A photo was chosen, and the phone is still working on it. */
    isPhotoComing,
    setPhotoComing,
    /** An agent has sent the draft to its check, and has not gone on with it since. */
    isSent: form.shown.sent === true && (listing?.state === 'DRAFT' || listing?.state === 'REJECTED'),
    editable: !listing || isEditable(listing),
    canAct: work.canRun && (!listing || isEditable(listing)),

    change: (fields: ListingChanges) => {
      if (!busy) dispatch({ type: 'changed', fields, listing });
    },
    /** Leads to another step. */
    goTo: (step: number) => {
      forgetOutcome();
      dispatch({ type: 'stepped', to: step });
    },
    toggle: (name: keyof typeof form.shown, isShown = !form.shown[name]) =>
      dispatch({ type: 'toggled', part: name, isShown }),
  };
}

export type ListingFormView = ReturnType<typeof useListingForm>;
