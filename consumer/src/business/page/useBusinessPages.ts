import { type InfiniteData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import type { OfBusiness } from '../../records/business/marketplace';
import { useOpenBusiness } from './OpenBusinessContext';
import { businessKey, ofThisBusiness } from './useBusinessQuery';

interface BusinessSearch<Page, Place> {
  /** Tells this list from the other reads of the business. It must hold all that was searched for. */
  name: readonly unknown[];
  /** Reads the first page if no place is given. */
  read: (businessId: string, place?: Place) => Promise<Page>;
  /** Where the next page begins; nothing on the last one. */
  next: (page: Page) => Place | null | undefined;
  /** False: nothing is read for now. */
  isWanted?: boolean;
}

/** Reads a list of the business page by page, and again whenever the user comes back to it. */
export function useBusinessPages<Page extends OfBusiness, Place extends string | number>({
  name,
  read,
  next,
  isWanted = true,
}: BusinessSearch<Page, Place>) {
  const { businessId, isOpen } = useOpenBusiness();
  return useInfiniteQuery<Page, Error, InfiniteData<Page>, QueryKey, Place | undefined>({
    queryKey: businessKey(businessId, ...name),
    queryFn: async ({ pageParam }) =>
      ofThisBusiness(businessId, await read(businessId, pageParam as Place | undefined)),
    initialPageParam: undefined,
    getNextPageParam: (page) => next(page) || undefined,
    enabled: isOpen && isWanted,
    retry: false,
  });
}
