import { useNetworkStatus } from '@marevo/ui';
import { useRecordWork } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { handOverSale, markSaleReady, type SellerEarnings } from '../../api/calls/sellerSales';
import { captureSessionGuard, sessionRevision } from '../../api/clientSession';
import { readNow } from '../../shared/readNow';
import { earningsQuery } from './earningsQuery';

/** The PIN of one sale, as it is typed. */
interface PinEntry {
  lineId: string;
  pin: string;
}

/** What was sold, and its way out of the seller's hands. */
export function useSales() {
  const [isSameSession] = useState(captureSessionGuard);
  const { online } = useNetworkStatus();
  const earnings = useQuery(earningsQuery);
  const [entry, setEntry] = useState<PinEntry>();
  const handover = useRecordWork(`seller-handover:${sessionRevision()}`);
  const ready = useRecordWork(`seller-ready:${sessionRevision()}`);
  const isCurrent = online && !earnings.isFetching && isSameSession();
  const readSales = async () => (await readNow<SellerEarnings>(earnings.refetch)).sales ?? [];

  return {
    earnings,
    online,
    handover,
    ready,
    canHandOver: isCurrent && !handover.busy,
    canMarkReady: isCurrent && !ready.busy,

    /** The entry that is open; opening another one forgets what was typed. */
    entry,
    openEntry: (lineId: string) => {
      handover.forgetOutcome();
      setEntry({ lineId, pin: '' });
    },
    typePin: (lineId: string, pin: string) => setEntry({ lineId, pin }),
    closeEntry: () => setEntry(undefined),

    handOver: async ({ lineId, pin }: PinEntry) => {
      const isDone = await handover.write({
        name: lineId,
        sends: 'HAND_OVER',
        send: () => handOverSale(lineId, pin),
        read: readSales,
        isDone: (sales) =>
          sales.some(({ order_line_id, dropoff_status }) => order_line_id === lineId && dropoff_status === 'RECEIVED'),
      });
      if (isDone) setEntry((now) => (now?.lineId === lineId ? undefined : now));
    },

    markReady: (lineId: string) =>
      void ready.write({
        name: lineId,
        sends: 'READY',
        send: () => markSaleReady(lineId),
        read: readSales,
        isDone: (sales) => sales.some((sale) => sale.order_line_id === lineId && !sale.can_mark_direct_ready),
      }),
  };
}

export type SalesWork = ReturnType<typeof useSales>;
