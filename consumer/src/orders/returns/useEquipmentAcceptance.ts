import { useState } from 'react';
import { acceptEquipment } from '../../api/calls/returns';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { useShownReturns } from './status/returnPhotos';

/** The customer confirms that equipment was inspected: one item at a time in an order. */
export function useEquipmentAcceptance(orderId: string) {
  const { write, running, busy, failureOf } = useCustomerWrites({
    record: `equipment ${orderId}`,
    query: useShownReturns(orderId),
    failureText: 'That did not work. Try again.',
  });
  const [acceptedId, setAcceptedId] = useState<string>();
  const accept = (itemId: string) =>
    void write({
      name: itemId,
      sends: 'ACCEPT',
      send: () => acceptEquipment({ orderId, itemId }),
      isDone: (items) => !items.some((item) => item.order_line_item_id === itemId && item.can_accept_equipment),
      onDone: () => setAcceptedId(itemId),
    });
  return { running, busy, problemOf: failureOf, accept, acceptedId };
}

export type EquipmentAcceptanceState = ReturnType<typeof useEquipmentAcceptance>;
