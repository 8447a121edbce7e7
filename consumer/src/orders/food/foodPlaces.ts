import { formatDeadline, serverNow } from '@marevo/ui';
import type { FoodPickup } from '../../records/orders/orderRecord';
import { addressBeside } from '../addressBeside';
import type { FoodOrderView } from './foodOrderView';

export interface FoodPlace {
  id: string;
  title: string;
  addresses: readonly string[];
  news: string;
  /** The food waits there, and is handed over for the PIN. */
  isThere: boolean;
}

/** Where a customer fetches the food, for a paid order. */
export function foodPlaces({ paid, pickups, lines, stage, isDelivery, isOpen, isFresh }: FoodOrderView): FoodPlace[] {
  if (!paid) return [];
  if (pickups.length > 0) {
    return pickups.flatMap((pickup) => {
      const parts = lines.filter((one) => one.pickup === pickup);
      const isCancelled = parts.length > 0 && parts.every(({ stage }) => stage === 'CLOSED');
      if (isCancelled) return [];
      return {
        id: pickup.group_id,
        title: `Collect at ${pickup.name || 'the place Marevo confirms'}`,
        addresses: [addressBeside(pickup.name, pickup.address) ?? []].flat(),
        news: pickupNews(pickup, isFresh),
        isThere: parts.some(({ needsPin }) => needsPin),
      };
    });
  }
  if (isDelivery || !isOpen) return [];
  const isThere = lines.every(({ needsPin }) => needsPin);
  return [
    {
      id: 'restaurant',
      title: 'Collect your food',
      addresses: [...new Set(lines.flatMap(({ line }) => line.fulfillmentGroup?.pickup_address || []))],
      news:
        isFresh && (isThere || stage === 'READY')
          ? 'Your food is ready for collection. Check the pickup details.'
          : 'Wait for confirmation that your food is ready.',
      isThere,
    },
  ];
}

function pickupNews({ state, deadline }: FoodPickup, isFresh: boolean): string {
  if (isFresh && state === 'READY' && deadline) {
    const until = formatDeadline(deadline);
    return Date.parse(deadline) > serverNow()
      ? `Ready to collect by ${until}`
      : `It had to be collected by ${until}. Contact Marevo about collection.`;
  }
  if (state === 'COLLECTED') return 'Collected';
  return state === 'REVIEW' ? 'Contact Marevo about collection' : 'Wait for a collection update';
}
