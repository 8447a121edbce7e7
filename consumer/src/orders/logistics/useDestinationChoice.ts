import { formatUgx } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { chooseDestination } from '../../api/calls/logistics';
import type { DestinationChoice, DestinationPoint } from '../../records/orders/destinationOptions';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { ordersQuery } from '../ordersQuery';
import { destinationKey, destinationOptions } from './useDestinationOptions';

/** Sends a choice of destination. The options are read again after each one: the next is sent with their prices. */
export function useDestinationChoice(orderId: string, point: DestinationPoint | undefined) {
  const { write, busy, failureOf, isDone } = useCustomerWrites({
    record: `destination ${orderId}`,
    query: useQuery(destinationOptions({ orderId, stationId: '', point })),
    alsoChanges: [
      destinationKey(orderId),
      orderDetailQuery(orderId).queryKey,
      ordersQuery.queryKey,
      // A new destination also changes where the goods wait, and how they get there.
      ...['order-pickup', 'order-logistics', 'order-packages', 'order-structure'].map((part) => [part, orderId]),
    ],
    failureText: 'That did not work.',
  });
  const [refund, setRefund] = useState<string | null>();

  const choose = (groupId: string, choice: DestinationChoice) =>
    void write({
      name: groupId,
      sends: choice,
      send: () => chooseDestination(orderId, groupId, choice),
      isDone: (groups) => {
        const now = groups.find((one) => one.fulfillment_group_id === groupId)?.current;
        if (now === undefined) return 'unknown';
        // The options don't name the pickup point that the parcel goes to: it may be the one from an earlier try.
        return now === choice.option && (choice.option !== 'OTHER_PUDO' || 'unknown');
      },
      onDone: (answer) => setRefund(answer?.refund),
    });

  return {
    busy,
    problem: failureOf(),
    result: isDone() ? `Changed.${refund ? ` ${formatUgx(refund)} will be refunded.` : ''}` : undefined,
    choose,
  };
}
