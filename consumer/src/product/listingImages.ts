import { queryOptions } from '@tanstack/react-query';
import { getListingImages } from '../api/calls/listings';

/** A picture that a shop uploaded for its offer. */
export interface ListingImage {
  image_id: string;
  /** The full picture: an address, or a path of the platform API. */
  url: string;
  /** Smaller ones: `card` for a strip, `detail` for the product page. */
  derivatives?: { card?: { url?: string | null } | null; detail?: { url?: string | null } | null } | null;
}

export const listingImagesQuery = (offerId: string) =>
  queryOptions({
    queryKey: ['listing-images', offerId],
    queryFn: () => getListingImages(offerId),
    select: (answer) => (Array.isArray(answer?.images) ? answer.images : []),
    staleTime: 60_000,
    retry: false,
  });
