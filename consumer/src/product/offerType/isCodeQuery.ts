import { queryOptions } from '@tanstack/react-query';
import { getListingOffer } from '../../api/calls/listings';
import { isCode } from '../../records/goods/offerTypeRecord';

/**
 * Whether an offer is a code, such as airtime. Only that is kept while the customer is served: if the whole offer was,
 * its page would sell by old options.
 */
export const isCodeQuery = (offerId: string) =>
  queryOptions({
    queryKey: ['offer-is-code', offerId],
    queryFn: async () => isCode(await getListingOffer(offerId)),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  });
