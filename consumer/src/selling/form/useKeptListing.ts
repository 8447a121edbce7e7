import { takeLostImage } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect, useEffectEvent, useState } from 'react';
import { dropPhoto, keepPhoto } from '../../shared/keptPhoto';
import { findKeptListing, keepLeft, listingKeeper, listingOwner, withPhotosLeft } from './keptListing';
import { isUnsaved, type ListingForm, type ListingFormEvent, newListingForm } from './listingForm';
import { ownListingQuery } from './sellingQueries';

interface FormOnScreen {
  /** The listing that the form is opened for. */
  initialId?: string;
  /** A new listing is for a spare part. */
  partsEntry: boolean;
  /** The seller has said already that they go on with what they left unsaved. */
  isGoingOn: boolean;
  form: ListingForm;
  dispatch: Dispatch<ListingFormEvent>;
}

/** Keeps the unsaved form on the phone, and finds what the app has lost when Android ended it. */
export function useKeptListing({ initialId, partsEntry, isGoingOn, form, dispatch }: FormOnScreen) {
  const [{ owner, keep }, setKeeper] = useState(() =>
    listingKeeper(listingOwner(initialId ?? (partsEntry ? 'part' : 'item'))),
  );
  const queries = useQueryClient();
  /** Undefined until the phone was asked; null if it had nothing, or once the seller has decided. */
  const [found, setFound] = useState<ListingForm | null>();

  const look = useEffectEvent(async () => {
    const newOwners = ['part', 'item'].map(listingOwner);
    const read = () => queries.ensureQueryData(ownListingQuery(initialId));
    const kept = await findKeptListing(owner, { listingId: initialId, read, newOwners });
    if (kept.owner !== owner) setKeeper(listingKeeper(kept.owner));
    const lost = await takeLostImage(kept.owner, { productPhoto: true }).catch(() => null);
    const left = await withPhotosLeft(kept.form ?? newListingForm(form.listingId));
    const whole = lost ? { ...left, photos: [...left.photos, await keepPhoto(lost)] } : left;
    const isAsked = !isGoingOn && (isUnsaved(whole) || whole.listingId !== form.listingId);
    // There may be nothing to ask about, but the seller is to see that photos are gone.
    if (!isAsked && (isGoingOn || whole.hasLostPhotos)) dispatch({ type: 'restored', form: whole });
    setFound(isAsked ? whole : null);
  });
  useEffect(() => void look().catch(() => setFound(null)), []);

  const isDecided = found === null;
  useEffect(() => {
    if (isDecided) keep(isUnsaved(form) ? form : undefined);
  }, [isDecided, keep, form]);

  return {
    /** Tells `pickImage` to which form a photo belongs if the app ends behind the camera. */
    owner,
    isLooking: found === undefined,
    /** What the seller left unsaved last time. */
    found: found ?? undefined,
    goOn: () => {
      if (found) dispatch({ type: 'restored', form: found });
      setFound(null);
    },
    startAnew: () => {
      found?.photos.forEach(dropPhoto);
      setFound(null);
    },
    /** Updates what the phone keeps if the form changes after it was closed. */
    keepLeft: (left: ListingForm) => void keepLeft(owner, left).catch(() => undefined),
    /** The seller leaves without saving. */
    drop: () => {
      form.photos.forEach(dropPhoto);
      keep();
    },
  };
}
