import { queryOptions } from '@tanstack/react-query';
import { getListingOffer } from '../../api/calls/listings';

/** Read again when the customer's area changes. */
export const offerTypeQuery = (offerId: string) =>
  queryOptions({ queryKey: ['offer-0161', offerId], queryFn: () => getListingOffer(offerId), staleTime: 60_000 });
