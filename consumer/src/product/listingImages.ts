/*
 * Reads an offer's pictures, cached per offer for a minute.
 */
import { queryOptions } from '@tanstack/react-query';
import { getListingImages } from '../api/calls/listings';

export const listingImagesQuery = (offerId: string) =>
  queryOptions({
    queryKey: ['listing-images', offerId],
    queryFn: () => getListingImages(offerId),
    // An answer without a list becomes an empty one.
    select: (answer) => (Array.isArray(answer?.images) ? answer.images : []),
    staleTime: 60_000,
    retry: false,
  });
