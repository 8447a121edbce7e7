import { queryOptions, useQuery } from '@tanstack/react-query';
import { sessionRevision } from '../../api/clientSession';
import type { OfBusiness } from '../../records/business/marketplace';
import { useOpenBusiness } from './OpenBusinessContext';

/** Fails for the answer to another business. */
export function ofThisBusiness<Answer extends OfBusiness>(businessId: string, answer: Answer): Answer {
  if (answer?.businessId !== businessId) throw new Error('Business changed.');
  return answer;
}

/** The key of what a page reads; the first parts name all reads of the business. */
export const businessKey = (businessId: string, ...name: readonly unknown[]) =>
  ['business', sessionRevision(), businessId, ...name] as const;

interface BusinessRead<Answer> {
  /** Tells it from the other reads of the business. */
  name: readonly unknown[];
  read: (businessId: string) => Promise<Answer>;
  /** False: not wanted now. */
  isWanted?: boolean;
  /** True for the answer to a search: it stays as it is. */
  isKept?: boolean;
  /** True for records that go out as they came: nothing of an earlier answer takes the place of what looks alike. */
  isExported?: boolean;
}

/** Reads something of the business, and reads it again whenever the user comes back to the page. */
export function useBusinessQuery<Answer extends OfBusiness>({
  name,
  read,
  isWanted = true,
  isKept = false,
  isExported = false,
}: BusinessRead<Answer>) {
  const { businessId, isOpen } = useOpenBusiness();
  return useQuery(
    queryOptions({
      queryKey: businessKey(businessId, ...name),
      queryFn: async () => ofThisBusiness(businessId, await read(businessId)),
      enabled: isOpen && isWanted,
      staleTime: isKept ? Number.POSITIVE_INFINITY : 0,
      // The next search with the same words is a new one.
      gcTime: isKept ? 0 : undefined,
      retry: false,
      structuralSharing: !isExported,
    }),
  );
}
