import { isFailingRead, useFailingReadCount } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { type Query, useQueryClient } from '@tanstack/react-query';
import { tellsArrival } from '../payments/useArrivalRead';
import { isReadFor } from './ordersQuery';

/** Reads whose failure is told where their answer would stand. */
const TOLD_IN_PLACE: ReadonlySet<unknown> = new Set([
  'order-detail',
  'order-payment',
  'order-logistics',
  'order-packages',
  'return-destinations',
  'return-preview',
  'reorder',
  'reviewables',
  'food-cases',
  'food-refunds',
  'food-delivery-tracking',
]);

/** The options for a typed pickup point do that, too. If the general ones fail, nothing stands there to tell of it. */
const isToldInPlace = ({ queryKey: [name, , stationId] }: Query) =>
  TOLD_IN_PLACE.has(name) || (name === 'destination-options' && Boolean(stationId));

/** Returns and refunds move on while the order stays as it is, so they are always read again. */
const MONEY_BACK: ReadonlySet<unknown> = new Set(['order-returns', 'refund-decisions', 'refund-status']);

/** Parts of an order's page that are not there because they could not be read: the card of its state says so for all. */
export function useMissingParts(orderId: string, refreshOrder: () => unknown) {
  const queries = useQueryClient();
  const order = useOneAction();
  const parts = useOneAction();
  const isOfOrder = isReadFor(orderId);
  const count = useFailingReadCount(queries, (one) => isOfOrder(one) && !isToldInPlace(one));
  return {
    notice: count > 0 ? 'Some details could not be loaded.' : undefined,
    isReading: parts.busy,
    /** Only the order: a slow part must not keep the user from reading it once more. */
    isReadingOrder: order.busy,
    /** Reads the order again, and when it comes, and every part that has failed. */
    readAgain: () => {
      void order.run('read', async () => refreshOrder());
      void parts.run('read', () => {
        const predicate = (one: Query) =>
          isOfOrder(one) && (tellsArrival(one) || MONEY_BACK.has(one.queryKey[0]) || isFailingRead(one));
        return queries.refetchQueries({ predicate }, { cancelRefetch: false });
      });
    },
  };
}
