/*
 * Holds the one table that says which order states belong together, and finds the group of a given
 * state by searching it from top to bottom. The route code in `deliveryRoute.ts` also reads its
 * ready states from the row with the key `ready`, so a change to that row moves both the sorting
 * and the handoff text.
 */
import type { OrderState } from '@marevo/ui';

interface OrderGroup {
  key: string;
  label: string;
  states: readonly OrderState[];
}

/** How a shop sorts its orders. */
export const ORDER_GROUPS = [
  { key: 'new', label: 'New', states: ['NEW', 'MERCHANT_NOTIFIED'] },
  {
    key: 'packing',
    label: 'Packing',
    states: ['MERCHANT_ACCEPTED', 'PREPARING', 'ITEM_UNAVAILABLE', 'SUBSTITUTION_OFFERED'],
  },
  {
    key: 'ready',
    label: 'Ready for Pickup',
    states: ['READY', 'READY_FOR_PICKUP', 'AWAITING_RIDER_ASSIGNMENT', 'RIDER_ASSIGNED'],
  },
  { key: 'transit', label: 'In Transit', states: ['PICKED_UP', 'OUT_FOR_DELIVERY', 'REDELIVERY_SCHEDULED'] },
  {
    key: 'delivered',
    label: 'Delivered',
    states: ['MARKED_DELIVERED', 'CUSTOMER_CONFIRMATION_PENDING', 'CUSTOMER_COLLECTED'],
  },
  {
    key: 'disputes',
    label: 'Disputes/Returns',
    states: ['DISPUTED', 'HELD_FOR_INVESTIGATION', 'RETURNED_TO_MERCHANT', 'DELIVERY_FAILED'],
  },
] as const satisfies readonly OrderGroup[];

type OrderGroupKey = (typeof ORDER_GROUPS)[number]['key'] | 'past';

/** The group of an order; "past" for all that needs nothing more of the shop. */
export function orderGroupFor(state: string): OrderGroupKey {
  // 'READY' passes over `new` and `packing` and stops at `ready`. 'COMPLETE' stands in no row, so
  // `find` gives undefined and the order counts as 'past'.
  const group = ORDER_GROUPS.find(({ states }: OrderGroup) => states.some((one) => one === state));
  return group?.key ?? 'past';
}
