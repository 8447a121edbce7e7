import { queryOptions, useQuery } from '@tanstack/react-query';
import { sessionRevision } from '../../api/clientSession';
import type { OfBusiness } from '../../records/business/marketplace';
import { useOpenBusiness } from './OpenBusinessContext';

/** Throws if the answer is about another business. */
export function ofThisBusiness<Answer extends OfBusiness>(businessId: string, answer: Answer): Answer {
  if (answer?.businessId !== businessId) throw new Error('Business changed.');
  return answer;
}

/** The key of what a page reads. Without a name, it stands for all reads of the business. */
export const businessKey = (businessId: string, ...name: readonly unknown[]) =>
  ['business', sessionRevision(), businessId, ...name] as const;

interface BusinessRead<Answer> {
  /** Tells this read from the others of the business. */
  name: readonly unknown[];
  read: (businessId: string) => Promise<Answer>;
  /** False: nothing is read for now. */
  isWanted?: boolean;
  /** True for a search: what it found stays as it is until the user searches again. */
  isKept?: boolean;
  /** True for exported records: they must be as the server sent them, without parts of an earlier answer. */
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
      // A later search for the same words must ask the server again.
      gcTime: isKept ? 0 : undefined,
      retry: false,
      structuralSharing: !isExported,
    }),
  );
}
