import { countOf, Question } from '@marevo/ui';
import { type ListingForm, LOST_PHOTOS } from './listingForm';

interface UnsavedListingProps {
  form: ListingForm;
  /** Otherwise the item exists, and only its changes are unsaved. */
  isNew: boolean;
  onGoOn: () => void;
  onStartAnew: () => void;
}

/** The app or the shop was closed before this was saved: the seller goes on with it, or not. */
export function UnsavedListing({ form, isNew, onGoOn, onStartAnew }: UnsavedListingProps) {
  const { photos, changes, base, hasLostPhotos } = form;
  const count = countOf(photos.length, 'photo');
  return (
    <Question
      title={isNew ? 'You have an unsaved item' : 'This item has unsaved changes'}
      text={[changes.title ?? base?.title, photos.length > 0 && count, hasLostPhotos && LOST_PHOTOS]
        .filter(Boolean)
        .join(' · ')}
      yes="Go on with it"
      no={isNew ? 'Delete it, start new' : 'Drop the changes'}
      busy={false}
      onYes={onGoOn}
      onNo={onStartAnew}
    />
  );
}
