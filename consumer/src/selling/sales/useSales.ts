import { useNetworkStatus } from '@marevo/ui';
import { emptyIfRefused } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { handOverSale, markSaleReady, type SellerSale } from '../../api/calls/sellerSales';
import { captureSessionGuard } from '../../api/clientSession';
import { useWhileShown } from '../../navigation/useWhileShown';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { sellerHomeQuery } from '../hub/sellerHomeQuery';
import { earningsQuery, noteHandedOver } from './earningsQuery';

/** The PIN of one sale, as it is typed. */
interface PinEntry {
  lineId: string;
  pin: string;
}

/** What was sold, and its way out of the seller's hands. */
export function useSales() {
  const [isSameSession] = useState(captureSessionGuard);
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const earnings = useQuery({ ...earningsQuery, enabled: useWhileShown() });
  const [entry, setEntry] = useState<PinEntry>();
  const [handedOver, setHandedOver] = useState<readonly string[]>([]);
  const handover = useCustomerWrites({
    record: 'seller handover',
    query: earnings,
    alsoChanges: [sellerHomeQuery.queryKey],
  });
  const ready = useCustomerWrites({ record: 'seller ready', query: earnings });
  const isCurrent = online && !earnings.isFetching && isSameSession();

  return {
    earnings,
    online,
    handover,
    ready,
    /** Whether the thing was handed over on this screen, even if a late read still asks for it. */
    isHandedOver: (lineId: string) => handedOver.includes(lineId),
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

    handOver: ({ lineId, pin }: PinEntry) =>
      void handover.write({
        name: lineId,
        sends: 'HAND_OVER',
        send: () =>
          emptyIfRefused(handOverSale(lineId, pin), () =>
            setEntry((now) => (now?.lineId === lineId ? { lineId, pin: '' } : now)),
          ),
        isDone: ({ sales }) => isSale(sales, lineId, ({ dropoff_status }) => dropoff_status === 'RECEIVED'),
        // If the next read fails, the seller must not be asked for the PIN again.
        onDone: () => {
          noteHandedOver(queries, lineId);
          setHandedOver((now) => [...now, lineId]);
        },
        close: () => setEntry((now) => (now?.lineId === lineId ? undefined : now)),
      }),

    markReady: (lineId: string) =>
      void ready.write({
        name: lineId,
        sends: 'READY',
        send: () => markSaleReady(lineId),
        isDone: ({ sales }) => isSale(sales, lineId, ({ can_mark_direct_ready }) => !can_mark_direct_ready),
        isAwaited: ({ sales }) => isSale(sales, lineId, ({ can_mark_direct_ready }) => !!can_mark_direct_ready),
      }),
  };
}

const isSale = (sales: SellerSale[] | null | undefined, lineId: string, isSo: (sale: SellerSale) => boolean) =>
  sales?.some((sale) => sale.order_line_id === lineId && isSo(sale)) ?? false;

export type SalesWork = ReturnType<typeof useSales>;
