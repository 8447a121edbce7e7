import { errorMessage } from '@marevo/ui';
import { CONFLICTS, isDefiniteRefusal, isLeftBehind, requestKey, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { addListingDocument, addListingPhoto, removeListingPhoto } from '../../api/calls/assetSelling';
import type { SellerAssetListing } from '../../records/assets/SellerAssetListing';
import { pickImage } from '../../shared/pickers';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { LISTING_CHANGED, photosOf } from './listingAnswers';
import type { ListingEditor, UnsentPhoto } from './useListingEditor';
import { countPapers, papersKey } from './useListingPapers';

type Source = 'camera' | 'gallery';

/** Slots that take more than one photo. */
const MANY = ['DEFECT', 'OTHER'];

/** If the server refuses with one of these, the photo itself may be good. */
const OTHER_REASONS = [401, 403, ...CONFLICTS];

export const takesOnePhoto = (slot: string): boolean => !MANY.includes(slot);

const idsIn = (data: SellerAssetListing, slot: string) =>
  photosOf(data).flatMap((photo) => (photo.slot === slot ? photo.media_id : []));

const removalFrom = (slot: string) => `remove ${slot}`;

/** By slot. */
const NO_OLD_PHOTOS: Partial<Record<string, string[]>> = {};

/** Takes photos for a listing and of its private papers, and keeps each until it has arrived. */
export function useListingPhotos({ id, data, run, newest, refuse, fold, photoForm, work, canSend }: ListingEditor) {
  const queries = useQueryClient();
  const { busy: isPicking, run: pick } = useOneAction();
  /** Photos for which a new one has arrived. */
  const replaced = useCustomerForm(`replaced photos of ${id}`, NO_OLD_PHOTOS);
  /** The photos of `replaced` that this page has tried to remove. After a failure, the next page tries again. */
  const [tried, setTried] = useState<unknown[]>([]);
  /** The photos that have not arrived, by the name of their write: their place, unless several belong there. */
  const unsent = Object.entries(photoForm.values).flatMap(([name, photo]) => (photo ? [{ name, photo }] : []));
  const waiting = unsent.filter(({ name }) => name !== work.running);
  const isAt = (place: string) => (one: { photo: UnsentPhoto }) => one.photo.place === place;

  const send = async (name: string, photo: UnsentPhoto, isDecided?: boolean) => {
    photoForm.change({ [name]: photo });
    const step = { name, sends: photo.data, form: photoForm.part(name), isDecided };
    const isAdded = await run({ ...step, ...(photo.isPaper ? addPaper(photo) : addPhoto(photo)) });
    if (isAdded) fold(photo.place);
  };

  const addPhoto = (photo: UnsentPhoto) => {
    const { place: slot, data: picture } = photo;
    return {
      send: (seen: { expected_version: number }, now?: SellerAssetListing) => {
        // An earlier photo has arrived meanwhile, which this one is to replace.
        if (now) photo.before = idsIn(now, slot);
        return addListingPhoto(id, { slot, data: picture, ...seen }).catch((error) => {
          photo.isRefused = isDefiniteRefusal(error, OTHER_REASONS);
          throw error;
        });
      },
      isDone: (now: SellerAssetListing) =>
        idsIn(now, slot).filter((one) => !photo.before.includes(one)).length > photo.later,
      onDone: () => {
        if (photo.isChange) replaced.change({ [slot]: photo.before });
        for (const other of unsent.filter(isAt(slot))) other.photo.later += 1;
      },
      changedText: LISTING_CHANGED,
    };
  };

  const papersOf = (category: string) => countPapers(queries.getQueryData(papersKey(id)), category);

  const addPaper = ({ place: category, data: picture }: UnsentPhoto) => {
    const before = papersOf(category);
    return {
      send: () => addListingDocument(id, { category, data: picture }),
      isDone: () => {
        const now = papersOf(category);
        return before === undefined || now === undefined ? ('unknown' as const) : now > before;
      },
    };
  };

  const remove = (slot: string, mediaId: string) =>
    run({
      name: removalFrom(slot),
      sends: mediaId,
      send: (seen) => removeListingPhoto(id, mediaId, seen),
      isDone: (now) => !photosOf(now).some(({ media_id }) => media_id === mediaId),
      // If an earlier removal has arrived unseen, this may be the last photo: it is not removed by itself.
      isFinal: true,
      changedText: LISTING_CHANGED,
    });

  // The old photo goes only once the new one is seen in its place, which may take a later read.
  const renewed = Object.entries(replaced.values).find(
    ([slot, old]) => !tried.includes(old) && idsIn(data, slot).some((one) => old?.includes(one) === false),
  )?.[0];
  const removeOld = useEffectEvent(async (slot: string) => {
    const before = replaced.values[slot];
    setTried([...tried, before]);
    const old = idsIn(data, slot).filter((one) => before?.includes(one));
    let areGone = true;
    for (const one of old) areGone = (await remove(slot, one)) && areGone;
    if (areGone) replaced.change({ [slot]: undefined });
  });
  useEffect(() => {
    if (renewed && canSend) void removeOld(renewed);
  }, [renewed, canSend]);

  /** The name of a photo that stands beside others: a new one, or that of a refused photo, which it replaces. */
  const nameBesideOthers = (place: string) =>
    unsent.filter(isAt(place)).find(({ photo }) => photo.isRefused)?.name ?? requestKey(`${place} `);

  const take = (place: string, source: Source, isPaper: boolean) =>
    void pick(place, async () => {
      try {
        const photo = await pickImage({ source, productPhoto: !isPaper });
        if (!photo) return;
        const before = idsIn(newest(), place);
        // If a place has several photos, none is replaced by itself: the seller decides which one goes.
        const isChange = takesOnePhoto(place) && before.length <= 1;
        const name = isPaper || isChange ? place : nameBesideOthers(place);
        const papers = isPaper ? papersOf(place) : undefined;
        await send(name, { isPaper, place, data: photo.base64, before, papers, isChange, later: 0 });
      } catch (error) {
        if (!isLeftBehind(error)) refuse(errorMessage(error), place);
      }
    });

  return {
    isPicking,
    /** Some photo has not arrived yet, and is not on its way. */
    isUnsent: waiting.length > 0,
    /** What becomes of the photos of a place. */
    at: (place: string) => {
      const [next] = waiting.filter(isAt(place));
      const names = [place, removalFrom(place), ...unsent.filter(isAt(place)).map(({ name }) => name)];
      return {
        isSending: names.some((name) => name === work.running),
        failure: names.map((name) => work.failureOf(name)).find((text) => text !== undefined),
        sendAgain: next && (() => void send(next.name, next.photo, true)),
      };
    },
    takePhoto: (slot: string, source: Source) => take(slot, source, false),
    removePhoto: (slot: string, mediaId: string) => {
      // From now on the seller decides what stays there: no old photo is removed by itself.
      replaced.change({ [slot]: undefined });
      return remove(slot, mediaId);
    },
    takePaper: (category: string, source: Source) => take(category, source, true),
  };
}

export type ListingPhotos = ReturnType<typeof useListingPhotos>;
