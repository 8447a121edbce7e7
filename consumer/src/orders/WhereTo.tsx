import { useSyncExternalStore } from 'react';
import { useOrderWork } from '../cart/placed/useOrderWork';
import type { OrderRecord } from '../records/orders/orderRecord';
import { Muted } from './Muted';
import { useIsBrought } from './useIsBrought';

/** Where an order goes that was placed on this phone. Once it is paid, its page names its pickup point anyway. */
export function WhereTo({ record }: { record: OrderRecord }) {
  const { order, payment } = record;
  const isBrought = useIsBrought(record);
  const { work } = useOrderWork();
  const placed = useSyncExternalStore(work.subscribe, () =>
    work.getView().orders.find(({ orderId }) => orderId === order.order_id),
  );
  if (payment?.state !== 'PAID') return <Muted text={placed?.door ?? placed?.whereTo} />;
  // An order on its way may have been sent to a pickup point instead of the door.
  return isBrought && <Muted text={placed?.door} />;
}
