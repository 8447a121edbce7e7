import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { SellListingForm } from './form/SellListingForm';

export const SellListing = ({ route: { params } }: ConsumerScreenProps<'SellListing'>) => (
  <SellListingForm initialId={params?.listingId} partsEntry={params?.presentation === 'MOTORS'} />
);
