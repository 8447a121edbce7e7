import { takeLostImage } from '@marevo/ui';
import { type Dispatch, useEffect, useEffectEvent, useState } from 'react';
import { accountKey } from '../../api/clientSession';
import { dropPhoto, isPhotoThere, keepPhoto } from '../../shared/keptPhoto';
import { listingKeeper, readKeptListing } from './keptListing';
import { isUnsaved, type ListingForm, type ListingFormEvent, newListingForm } from './listingForm';

interface FormOnScreen {
  /** What the form is opened for, such as a listing. */
  name: string;
  form: ListingForm;
  dispatch: Dispatch<ListingFormEvent>;
}

/** Keeps the unsaved form on the phone, and finds what the app has lost when Android ended it. */
export function useKeptListing({ name, form, dispatch }: FormOnScreen) {
  const [owner] = useState(() => accountKey(`listing ${name}`));
  const [keep] = useState(() => listingKeeper(owner));
  /** Undefined until the phone was asked; null once it is decided on. */
  const [found, setFound] = useState<ListingForm | null>();

  const look = useEffectEvent(async () => {
    const kept = await readKeptListing(owner).catch(() => undefined);
    const lost = await takeLostImage(owner, { productPhoto: true }).catch(() => null);
    const isThere = await Promise.all((kept?.photos ?? []).map(isPhotoThere));
    const photos = (kept?.photos ?? []).filter((_, place) => isThere[place]);
    if (lost) photos.push(await keepPhoto(lost));
    const whole = { ...(kept ?? newListingForm(form.listingId)), photos };
    setFound(isUnsaved(whole) ? whole : null);
  });
  useEffect(() => void look().catch(() => setFound(null)), []);

  const isDecided = found === null;
  useEffect(() => {
    if (isDecided) keep(isUnsaved(form) ? form : undefined);
  }, [isDecided, keep, form]);

  return {
    /** For `pickImage`: whose photo it is if the app ends behind the camera. */
    owner,
    isLooking: found === undefined,
    /** Unsaved from the last time. */
    found: found ?? undefined,
    goOn: () => {
      if (found) dispatch({ type: 'restored', form: found });
      setFound(null);
    },
    startAnew: () => {
      found?.photos.forEach(dropPhoto);
      setFound(null);
    },
    /** The seller leaves without saving. */
    drop: () => {
      form.photos.forEach(dropPhoto);
      keep();
    },
  };
}
