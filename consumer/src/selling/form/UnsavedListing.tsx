import { countOf, Question } from '@marevo/ui';
import { type ListingForm, LOST_PHOTOS } from './listingForm';

interface UnsavedListingProps {
  form: ListingForm;
  onGoOn: () => void;
  onStartAnew: () => void;
}

/** The app was closed before this was saved: the seller goes on with it, or not. */
export function UnsavedListing({ form: { photos, changes, hasLostPhotos }, onGoOn, onStartAnew }: UnsavedListingProps) {
  const count = countOf(photos.length, 'photo');
  return (
    <Question
      title="You have an unsaved item"
      text={[changes.title, photos.length > 0 && count, hasLostPhotos && LOST_PHOTOS].filter(Boolean).join(' · ')}
      yes="Go on with it"
      no="Delete it, start new"
      busy={false}
      onYes={onGoOn}
      onNo={onStartAnew}
    />
  );
}
