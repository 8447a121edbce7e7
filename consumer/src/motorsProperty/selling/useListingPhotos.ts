import { errorMessage, pickImage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { addListingDocument, addListingPhoto, removeListingPhoto } from '../../api/calls/assetSelling';
import { captureSessionGuard } from '../../api/clientSession';
import type { SellerAssetListing, SellerListingDocument } from '../../records/assets/SellerAssetListing';
import { LISTING_CHANGED, photosOf } from './listingAnswers';
import type { ListingEditor, UnsentPhoto } from './useListingEditor';
import { papersKey } from './useListingPapers';

type Source = 'camera' | 'gallery';

/** Slots that take more than one photo. */
const MANY = ['DEFECT', 'OTHER'];

export const takesOnePhoto = (slot: string): boolean => !MANY.includes(slot);

const idsIn = (data: SellerAssetListing, slot: string) =>
  photosOf(data).flatMap((photo) => (photo.slot === slot ? photo.media_id : []));

/** Takes photos for a listing and of its private papers, and keeps each until it has arrived. */
export function useListingPhotos({ id, run, newest, refuse, unfold, photoForm, work }: ListingEditor) {
  const queries = useQueryClient();
  const { busy: isPicking, run: pick } = useOneAction();
  const { unsent } = photoForm.values;

  const send = async (photo: UnsentPhoto) => {
    photoForm.change({ unsent: photo });
    const isAdded = await (photo.isPaper ? addPaper(photo) : addPhoto(photo));
    if (isAdded) unfold({ place: undefined });
  };
  const onDone = (photo: UnsentPhoto) => () => photoForm.clearSent({ unsent: photo });

  const remove = (slot: string, mediaId: string) =>
    run({
      name: slot,
      sends: mediaId,
      send: (seen) => removeListingPhoto(id, mediaId, seen),
      isDone: (now) => !photosOf(now).some(({ media_id }) => media_id === mediaId),
      changedText: LISTING_CHANGED,
    });

  const addPhoto = async (photo: UnsentPhoto) => {
    const { place: slot, data } = photo;
    let { before } = photo;
    const added = (now: SellerAssetListing) => idsIn(now, slot).filter((one) => !before.includes(one));
    const isAdded = await run({
      name: slot,
      sends: data,
      send: (seen, now) => {
        // An earlier photo has arrived meanwhile, which this one is to replace.
        if (now) before = idsIn(now, slot);
        return addListingPhoto(id, { slot, data, ...seen });
      },
      isDone: (now) => added(now).length > 0,
      onDone: onDone(photo),
      changedText: LISTING_CHANGED,
    });
    // The old one goes only when the new one is seen in its place.
    if (isAdded && takesOnePhoto(slot) && added(newest()).length > 0) {
      for (const old of before) await remove(slot, old);
    }
    return isAdded;
  };

  /** How many papers of a kind Marevo has; undefined while nobody knows. */
  const papersOf = (category: string) => {
    const list = queries.getQueryData<{ documents?: SellerListingDocument[] | null }>(papersKey(id));
    return list && (list.documents ?? []).filter((one) => one.category === category).length;
  };

  const addPaper = (photo: UnsentPhoto) => {
    const { place: category, data } = photo;
    const before = papersOf(category);
    return run({
      name: category,
      sends: data,
      send: () => addListingDocument(id, { category, data }),
      isDone: () => {
        const now = papersOf(category);
        return before === undefined || now === undefined ? undefined : now > before;
      },
      // A paper is kept whatever else has changed.
      onDone: onDone(photo),
    });
  };

  const take = (place: string, source: Source, isPaper: boolean) =>
    void pick(place, async () => {
      const isSameSession = captureSessionGuard();
      try {
        const photo = await pickImage({ source, productPhoto: !isPaper });
        if (photo && isSameSession())
          await send({ isPaper, place, data: photo.base64, before: idsIn(newest(), place) });
      } catch (error) {
        refuse(errorMessage(error), place);
      }
    });

  return {
    isPicking,
    /** The place whose photo has not arrived yet, and is not on its way. */
    unsentPlace: unsent && work.running !== unsent.place ? unsent.place : undefined,
    forgetUnsent: photoForm.clear,
    sendAgain: () => unsent && void send(unsent),
    takePhoto: (slot: string, source: Source) => take(slot, source, false),
    removePhoto: remove,
    takePaper: (category: string, source: Source) => take(category, source, true),
  };
}

export type ListingPhotos = ReturnType<typeof useListingPhotos>;
