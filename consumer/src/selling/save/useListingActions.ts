/*
 * Sends the form or a single action for the listing to the server, and returns the words that tell
 * the seller how it went. `save` hands the form to `saveListing`, while `act` changes the stored
 * listing and so refuses to run over unsaved changes. Both run through `exclusive`, and what they
 * return or throw becomes the outcome there.
 */
import { actOnListing, type ListingAction } from '../../api/calls/ownListings';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import type { ListingFormView } from '../form/useListingForm';
import { isSubmittable } from './listingStates';
import { SUBMITTED, saveListing } from './saveListing';

/** How a listing looks after each action: after a lost answer it is compared with this. */
const IS_DONE = {
  submit: (now) => !isSubmittable(now),
  'confirm-available': ({ availability }) => !availability?.confirmation_requested,
  remove: ({ state }) => state === 'REMOVED',
} satisfies Partial<Record<ListingAction, (now: PersonalListing) => boolean>>;

/** Saves the form, and acts on the listing as it is saved. */
export function useListingActions(view: ListingFormView) {
  const { form, listing, values, hasPartWords, assisted, isUnsaved, complete, editable } = view;
  const { work, dispatch, toggle, kept } = view;
  const { exclusive, writer, refreshLists } = work;
  return {
    /** With `isSubmit`, the listing also goes to its check. */
    save: (isSubmit: boolean) =>
      exclusive(isSubmit ? 'send' : 'save', async () => {
        if (!editable || !complete.PICKUP) return undefined;
        // Stays true when the save throws, and is taken back only once it succeeds.
        dispatch({ type: 'tried', isTried: true });
        try {
          const done = await saveListing({
            writer,
            form,
            values,
            listing,
            hasPartWords,
            isSubmit,
            isAssisted: assisted,
            dispatch,
            onLeft: kept.keepLeft,
          });
          dispatch({ type: 'tried', isTried: false });
          return done;
        } finally {
          // A save that failed may still have changed the listing on the server, so the lists are
          // read again either way.
          refreshLists();
        }
      }),

    act: (action: keyof typeof IS_DONE) =>
      exclusive(action, async () => {
        // The action works on what the server holds, so changes still in the form would be left
        // out of it.
        if (!listing || isUnsaved) throw new Error('Save your changes and photos first.');
        const now = await writer.step(listing, { write: (id) => actOnListing(id, action), isDone: IS_DONE[action] });
        toggle('removal', false);
        refreshLists();
        if (action !== 'submit') return 'Done.';
        // A submitted listing can come back already `ACTIVE`; otherwise the seller is told that it
        // was sent.
        return now.state === 'ACTIVE' ? 'Your item is on sale.' : SUBMITTED;
      }),
  };
}
