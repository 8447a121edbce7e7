import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { listDisputes } from '../../../api/calls/disputes';
import { getRefundDecisions } from '../../../api/calls/refunds';
import { trackingFresh } from '../foodStage';
import { useRedrawAfter } from '../useRedrawAfter';

const POLL_MS = 30_000;
const YOUNG_MS = 60_000;

/** The reports and refunds of an order, and whether they are current enough to act on. */
export function useFoodCases(orderId: string) {
  const { online } = useNetworkStatus();
  const isFocused = useIsFocused();
  const reading = { retry: false, enabled: online, refetchInterval: online && isFocused && POLL_MS };
  const cases = useQuery({ queryKey: ['food-cases', orderId], queryFn: () => listDisputes(orderId), ...reading });
  const refunds = useQuery({
    queryKey: ['food-refunds', orderId],
    queryFn: () => getRefundDecisions(orderId),
    ...reading,
  });

  const reads = [cases, refunds];
  useRedrawAfter(reads.map(({ dataUpdatedAt }) => dataUpdatedAt + YOUNG_MS - Date.now()));
  const [casesFresh = false, refundsFresh = false] = reads.map(({ isSuccess, dataUpdatedAt }) =>
    trackingFresh({ online, succeeded: isSuccess, readAt: dataUpdatedAt }, Date.now(), YOUNG_MS),
  );

  return {
    online,
    reports: cases.data?.disputes ?? [],
    refunds: refunds.data?.refunds ?? [],
    /** Tells "no refunds" from "not read yet": the list is empty in both cases. */
    areRefundsRead: refunds.isSuccess,
    /** The reports are recent enough to send something that depends on them. */
    casesFresh,
    allFresh: casesFresh && refundsFresh,
    query: cases,
    /** Joins a read that is under way. */
    readReports: async () => {
      const { data, isSuccess } = await cases.refetch({ cancelRefetch: false });
      return isSuccess ? data.disputes : undefined;
    },
    refresh: () => {
      for (const read of reads) void read.refetch();
    },
  };
}
