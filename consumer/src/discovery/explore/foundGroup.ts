import { ApiError } from '@marevo/ui/client';
import type { UseQueryResult } from '@tanstack/react-query';
import { isTransportFailure, readableDiscoveryData } from '../../search/discoveryAnswer';
import type { ExploreGroup, Preview } from './ExploreGroup';
import type { ReadState } from './homeDiscoveryState';

/** A group with what is known of it so far. */
export interface FoundGroup extends Preview {
  group: ExploreGroup;
  /** The server does not search for this here, and says why. */
  refusal?: string;
  state: ReadState;
  /** No answer came. */
  isCutOff: boolean;
  error: unknown;
  readAgain: () => void;
}

export function foundGroup(group: ExploreGroup, read: UseQueryResult<Preview>): FoundGroup {
  const { status, fetchStatus, error, refetch } = read;
  const refusal = group.key === 'PROPERTY' ? propertySearchRefusal(error) : undefined;
  return {
    cards: [],
    ...readableDiscoveryData(read),
    group,
    refusal,
    state: { status: refusal ? 'success' : status, fetchStatus },
    isCutOff: isTransportFailure(error),
    error,
    readAgain: () => {
      if (fetchStatus === 'idle' && !refusal) void refetch();
    },
  };
}

const FOR_SALE_ONLY = 'Marevo Property lists property for sale only.';

/** What the server says to a search for something to rent. It is an answer, and no failure. */
const propertySearchRefusal = (error: unknown): string | undefined =>
  error instanceof ApiError && error.status === 400 && error.message.startsWith(FOR_SALE_ONLY)
    ? error.message
    : undefined;
