import { queryOptions } from '@tanstack/react-query';
import { getListingOffer } from '../../api/calls/listings';
import { isCode } from '../../records/goods/offerTypeRecord';
import { isCodeQuery } from './isCodeQuery';

/** Read again when the customer's area changes. */
export const offerTypeQuery = (offerId: string) =>
  queryOptions({
    queryKey: ['offer-0161', offerId],
    queryFn: async ({ client }) => {
      const offer = await getListingOffer(offerId);
      // The checkout then knows it without a read of its own.
      void client.prefetchQuery({ ...isCodeQuery(offerId), queryFn: () => isCode(offer) });
      return offer;
    },
    staleTime: 60_000,
  });
