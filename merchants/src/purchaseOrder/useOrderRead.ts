import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { sessionRevision } from '../api/clientSession';
import type { PurchaseOrderLifecycle } from '../records/PurchaseOrder';
import { useMyCapabilities } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { type OrderSide, readOrder } from './readOrder';

const POLL_MS = 60_000;

/** In these states, others than the buyer may move an order on, so the buyer's page reads it by the minute. */
const MOVING = new Set<PurchaseOrderLifecycle>([
  'AWAITING_REVIEW',
  'AWAITING_PAYMENT',
  'PAID',
  'PROCESSING',
  'READY_FOR_DISPATCH',
  'DISPATCHED',
  'AT_PUDO',
]);

interface OrderReadOptions {
  id: string;
  side?: OrderSide;
  /** The buyer counts goods: the order is not read again meanwhile. */
  isCounting: boolean;
}

/** Reads an order for as long as its screen is in front, and says how far what is shown can be trusted. */
export function useOrderRead({ id, side: askedSide, isCounting }: OrderReadOptions) {
  const { session } = useAuth();
  const features = useMyCapabilities()?.features ?? [];
  const { online } = useNetworkStatus();
  const isLive = useIsFocused() && online;
  const canBuy = features.includes('procurement.view');
  const canSell = features.includes('wholesale.supply.orders');

  const query = useQuery({
    queryKey: ['po', id, askedSide ?? 'AUTO', session?.merchantId, sessionRevision(), canBuy, canSell],
    queryFn: () => readOrder({ id, side: askedSide, canBuy, canSell }),
    enabled: isLive && session !== null && (canBuy || canSell),
    refetchInterval: ({ state: { data } }) =>
      data?.side === 'BUYER' && MOVING.has(data.detail.lifecycle) && !isCounting && POLL_MS,
  });
  const side = query.data?.side ?? askedSide ?? (canSell && !canBuy ? 'SELLER' : 'BUYER');
  const isAllowed = session !== null && (side === 'BUYER' ? canBuy : canSell);
  const isCurrent = isLive && !query.isError;
  return {
    query,
    online,
    side,
    /** Whether the business may see any purchase orders at all. */
    hasAccess: canBuy || canSell,
    order: isAllowed ? query.data?.detail : undefined,
    /** The last answer still holds, though a newer one may be on its way. */
    isCurrent,
    /** The last answer still holds and nothing newer is on its way, so the user may act on it. */
    isFresh: isCurrent && !query.isFetching,
  };
}
