import { isFailingRead, useFailingReadCount } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { type Query, useQueryClient } from '@tanstack/react-query';
import { tellsArrival } from '../payments/useArrivalRead';
import { isReadFor } from './ordersQuery';

/** What is read for an order and says itself, where it would stand, that it could not be. */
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

/** So do the options for a typed pickup point; those without one are all that there is. */
const isToldInPlace = ({ queryKey: [name, , stationId] }: Query) =>
  TOLD_IN_PLACE.has(name) || (name === 'destination-options' && Boolean(stationId));

/** They move on while the order stays as it is. */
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
    /** Nobody waits for a slow part before the order itself can be read once more. */
    isReadingOrder: order.busy,
    /** The order, when it comes, and all of it that has failed. */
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
