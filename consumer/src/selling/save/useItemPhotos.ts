/*
 * Puts a photo chosen on the phone into the form's state, and takes photos away again, from the
 * form or from the saved listing. Adding and removing a saved photo run through `exclusive`, which
 * starts nothing offline or under another session. A photo not yet uploaded is dropped on the
 * spot.
 */
import { removeItemPhoto } from '../../api/calls/ownListings';
import { dropPhoto, type KeptPhoto, keepPhoto } from '../../shared/keptPhoto';
import { pickImage } from '../../shared/pickers';
import type { ListingFormView } from '../form/useListingForm';

/** About 5 MB of picture data. */
const LONGEST_BASE64 = 7_000_000;

/** Adds and removes the photos of a listing. */
export function useItemPhotos(view: ListingFormView) {
  const { listing, choices, photoCount, editable, form, kept, work, dispatch, setPhotoComing } = view;
  const { exclusive, writer, refreshLists } = work;
  return {
    add: (source: 'camera' | 'gallery') =>
      exclusive(source, async () => {
        // Until the choices are there the limit is 0, so nothing is added. With a `photo_max` of 8
        // and 8 photos, a ninth stops here, before the picker opens.
        if (photoCount >= (choices?.photo_max ?? 0)) return undefined;
        const onChosen = () => setPhotoComing(true);
        try {
          const picked = await pickImage({ source, productPhoto: true, keptFor: kept.owner, onChosen });
          writer.check();
          if (!picked) return undefined;
          // Base64 has 4 characters for 3 bytes, so 7,000,000 characters hold about 5,250,000
          // bytes.
          if (picked.base64.length > LONGEST_BASE64) throw new Error('Choose a smaller photo.');
          dispatch({ type: 'photoAdded', photo: await keepPhoto(picked) });
          return undefined;
        } finally {
          // Also reached after a cancelled pick or an error, or the form would go on expecting a
          // photo.
          setPhotoComing(false);
        }
      }),

    removeUnsaved: (photo: KeptPhoto) => {
      // This sends nothing, so it also works offline, but it must not change the photos under a
      // running action.
      if (work.busy) return;
      dispatch({ type: 'photoGone', id: photo.id });
      dispatch({ type: 'suggestionDropped' });
      dropPhoto(photo);
    },

    removeUploaded: (photoId: string) =>
      exclusive(`remove ${photoId}`, async () => {
        if (!listing || !editable) return undefined;
        const isGone = (now: typeof listing) => !now.photos?.some((one) => one.photo_id === photoId);
        const now = await writer.step(listing, { write: (id) => removeItemPhoto(id, photoId), isDone: isGone });
        // The seller has made this new version by removing the photo, so the unsaved changes still belong to it.
        if (form.base?.version === listing.version) dispatch({ type: 'rebased', listing: now });
        refreshLists();
        return undefined;
      }),
  };
}
