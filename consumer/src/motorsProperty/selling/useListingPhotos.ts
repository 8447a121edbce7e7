import { errorMessage, pickImage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { addListingDocument, addListingPhoto, removeListingPhoto } from '../../api/calls/assetSelling';
import { captureSessionGuard } from '../../api/clientSession';
import type { SellerAssetListing, SellerListingDocument } from '../../records/assets/SellerAssetListing';
import { photosOf } from './listingAnswers';
import type { ListingEditor } from './useListingEditor';
import type { ListingPapers } from './useListingPapers';

type Source = 'camera' | 'gallery';

interface Photo {
  /** The slot of a photo, or the category of a paper. */
  place: string;
  data: string;
  send: (data: string) => Promise<boolean>;
}

/** Slots that take more than one photo. */
const MANY = ['DEFECT', 'OTHER'];

export const takesOnePhoto = (slot: string): boolean => !MANY.includes(slot);

const inSlot = (data: SellerAssetListing, slot: string) => photosOf(data).filter((photo) => photo.slot === slot);

/** Takes photos for a listing and of its private papers, and keeps each until it has arrived. */
export function useListingPhotos({ id, run, newest, refuse, unfold }: ListingEditor) {
  const { busy: isPicking, run: pick } = useOneAction();
  const [unsent, setUnsent] = useState<Photo>();

  const send = async (photo: Photo) => {
    setUnsent(photo);
    if (!(await photo.send(photo.data))) return;
    setUnsent(undefined);
    unfold({ place: undefined });
  };

  const remove = (slot: string, mediaId: string) =>
    run({
      name: slot,
      send: (seen) => removeListingPhoto(id, mediaId, seen),
      isDone: (now) => !photosOf(now).some(({ media_id }) => media_id === mediaId),
    });

  const addPhoto = async (slot: string, data: string) => {
    const before = inSlot(newest(), slot).map(({ media_id }) => media_id);
    const isNew = ({ media_id }: { media_id: string }) => !before.includes(media_id);
    const isAdded = await run({
      name: slot,
      send: (seen) => addListingPhoto(id, { slot, data, ...seen }),
      isDone: (now) => inSlot(now, slot).some(isNew),
    });
    // The old one goes only when the new one is seen in its place.
    if (isAdded && takesOnePhoto(slot) && inSlot(newest(), slot).some(isNew)) {
      for (const old of before) await remove(slot, old);
    }
    return isAdded;
  };

  const take = (source: Source, { place, send: upload }: Omit<Photo, 'data'>, productPhoto: boolean) =>
    void pick(place, async () => {
      const isSameSession = captureSessionGuard();
      try {
        const photo = await pickImage({ source, productPhoto });
        if (!photo || !isSameSession()) return;
        await send({ place, data: photo.base64, send: upload });
      } catch (error) {
        refuse(errorMessage(error), place);
      }
    });

  const addPaper = async (category: string, data: string, { papers, readPapers }: ListingPapers) => {
    const count = (held: SellerListingDocument[]) => held.filter((one) => one.category === category).length;
    let now = papers;
    return run({
      name: category,
      send: () => addListingDocument(id, { category, data }),
      readMore: async () => {
        now = await readPapers();
      },
      isDone: () => count(now) > count(papers),
    });
  };

  return {
    isPicking,
    /** The place whose photo has not arrived yet. */
    unsentPlace: unsent?.place,
    sendAgain: () => unsent && void send(unsent),
    takePhoto: (slot: string, source: Source) =>
      take(source, { place: slot, send: (data) => addPhoto(slot, data) }, true),
    removePhoto: remove,
    takePaper: (category: string, source: Source, papers: ListingPapers) =>
      take(source, { place: category, send: (data) => addPaper(category, data, papers) }, false),
  };
}

export type ListingPhotos = ReturnType<typeof useListingPhotos>;
