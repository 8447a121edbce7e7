import { typedCount } from '@marevo/ui';
import type { LatLng } from '../../api/calls/mapping';
import { type CheckoutChoices, isMerchantDelivery, NEW_PLACE } from './checkoutChoices';

/** The body of a request for a price, and the delivery part of the order. */
export type DeliveryRequest = Readonly<Record<string, unknown>>;

interface Place {
  /** Where the door is. */
  doorPoint?: LatLng;
  /** The pickup point in use. */
  stationId?: string;
}

/** At least two, whatever was typed. */
function riderCount(typed: string): number {
  const count = Number(typedCount(typed));
  return Number.isSafeInteger(count) && count > 2 ? count : 2;
}

function timingOf({ timing, slotStart }: CheckoutChoices) {
  if (timing !== 'SCHEDULED') return { deliveryTiming: timing };
  return slotStart ? { deliveryTiming: 'SCHEDULED', deliverySlotStart: slotStart } : { deliveryTiming: 'ASAP' };
}

/** What these choices ask the server for; nothing as long as it is not known where to deliver. */
export function deliveryRequest(
  choices: CheckoutChoices,
  { doorPoint, stationId }: Place,
): DeliveryRequest | undefined {
  const { mode, placeId, vehicle, doorService, riders, service, intercityId } = choices;
  switch (mode) {
    case 'PUDO':
      if (!stationId) return undefined;
      // What was chosen for the door does not count here: its controls are out of sight.
      return {
        fulfillmentType: 'DELIVERY',
        fulfillmentMode: 'PUDO_PICKUP',
        pudoStationId: stationId,
        deliveryVehiclePreference: 'AUTO',
        deliveryTiming: 'ASAP',
        deliveryService: 'STANDARD',
      };
    case 'PUDO_TRANSFER':
      return {
        fulfillmentType: 'DELIVERY',
        fulfillmentMode: 'PUDO_TRANSFER_PICKUP',
        ...(intercityId && { pudoStationId: intercityId }),
      };
    case 'DOOR':
      if (!doorPoint) return undefined;
      return {
        fulfillmentType: 'DELIVERY',
        ...(isMerchantDelivery(choices) && { merchantProvidedDelivery: true }),
        ...(placeId === NEW_PLACE ? { deliveryCoordinates: doorPoint } : { deliverySavedLocationId: placeId }),
        deliveryVehiclePreference: vehicle,
        ...(doorService === 'SAME_DAY' && { deliveryDoorService: doorService }),
        ...(vehicle === 'TWO_MOTORCYCLES' && { deliveryRiderCount: riderCount(riders) }),
        ...timingOf(choices),
        deliveryService: service,
      };
    case 'MERCHANT':
      return undefined;
  }
}
