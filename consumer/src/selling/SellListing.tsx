/*
 * Opens the listing form with what the route's params say; a changed `finishAt` changes the key,
 * so the form starts with fresh state.
 */
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { SellListingForm } from './form/SellListingForm';

export const SellListing = ({ route: { params } }: ConsumerScreenProps<'SellListing'>) => (
  <SellListingForm
    key={params?.finishAt}
    initialId={params?.listingId}
    partsEntry={params?.presentation === 'MOTORS'}
    isFinishing={params?.finishAt !== undefined}
  />
);
